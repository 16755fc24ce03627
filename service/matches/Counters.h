#pragma once
#include <string>

#include "protocol/packets/PlayCounters.h"

// How stores keep the counters of a pitcher's or a batter's record: each with a blank after it.
namespace Service::Counters {
Net::PlayCounters Read(const std::string& text);
std::string Text(const Net::PlayCounters& counters);
void Add(Net::PlayCounters& sums, const Net::PlayCounters& more);
}  // namespace Service::Counters
