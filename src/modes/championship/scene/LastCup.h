#pragma once
#include <string>

namespace Championship {
std::string LastCup();  // how it ended for him, to be read beside the next ones; empty before his first
}
