#pragma once
#include <cstdint>
#include <span>
#include <string>

std::string ToHex(std::span<const uint8_t> bytes);  // "0a1f" of 10 and 31
