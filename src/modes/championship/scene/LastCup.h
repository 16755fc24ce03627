#pragma once
#include <string>

namespace Championship {
std::string LastCup();  // how it ended for him, to be read beside the next ones; empty before his first

// He was just told how it ends: by his place, by the round that he gave up in, or in the tryouts.
void KeepPlace();
void KeepRound();
void KeepTryouts();
}  // namespace Championship
