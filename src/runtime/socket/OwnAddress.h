#pragma once
#include <string>

// By which others in the network reach this machine. Empty when it is in none.
std::string OwnAddress();
