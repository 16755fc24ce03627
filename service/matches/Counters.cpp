#include "service/matches/Counters.h"

#include <charconv>

namespace Service::Counters {
Net::PlayCounters Read(const std::string& text) {
    Net::PlayCounters counters{};
    const char *next = text.data(), *end = next + text.size();
    for (int& counter : counters)
        if (next < end) next = std::from_chars(next, end, counter).ptr + 1;
    return counters;
}

std::string Text(const Net::PlayCounters& counters) {
    std::string text;
    for (int counter : counters) text += std::to_string(counter) + ' ';
    return text;
}

void Add(Net::PlayCounters& sums, const Net::PlayCounters& more) {
    std::ranges::transform(sums, more, sums.begin(), std::plus());
}
}  // namespace Service::Counters
