/*
 * Gathers mistakes from several threads and prints them sorted, so the text doesn't depend on
 * which thread came first.
 */
#include "tools/pack/Mistakes.h"

#include <algorithm>

void Mistakes::Add(const std::string& file, size_t line, const std::string& text) {
    std::lock_guard lock(mutex_);
    mistakes_.push_back({file, line, text});
}

// Takes no lock: call it when the threads that add are done.
std::string Mistakes::Text() const {
    constexpr size_t readable = 40;
    auto sorted = mistakes_;
    std::ranges::sort(sorted);
    std::string all;
    for (size_t i = 0; i < std::min(sorted.size(), readable); ++i) {
        auto& [file, line, text] = sorted[i];
        all += file + ":" + (line ? std::to_string(line) + ":" : "") + " " + text + "\n";
    }
    if (sorted.size() > readable) all += "… and " + std::to_string(sorted.size() - readable) + " more.\n";
    return all;
}
