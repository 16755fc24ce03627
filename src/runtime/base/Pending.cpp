#include "runtime/base/Pending.h"

#include <chrono>
#include <condition_variable>
#include <mutex>
#include <vector>

using namespace std::chrono_literals;

namespace {
std::mutex pendingMutex;
std::condition_variable arrived;
int count = 0;
uint32_t currentRound = 1;  // rises when a wait gives up: older tokens no longer count
std::vector<void (*)()> lookers;
}  // namespace

Pending::Token::Token() {
    std::lock_guard lock(pendingMutex);
    round = currentRound;
    ++count;
}

Pending::Token::~Token() {
    if (!round) return;
    std::lock_guard lock(pendingMutex);
    if (round == currentRound && --count == 0) arrived.notify_all();
}

int Pending::Count() {
    std::lock_guard lock(pendingMutex);
    return count;
}

void Pending::Watch(void (*look)()) {
    if (std::ranges::find(lookers, look) == lookers.end()) lookers.push_back(look);
}

void Pending::Wait() {
    auto nothing = [] { return count == 0; };
    auto end = std::chrono::steady_clock::now() + 10s;  // a busy machine needs seconds
    while (std::chrono::steady_clock::now() < end) {
        for (auto look : lookers) look();
        std::unique_lock lock(pendingMutex);
        if (arrived.wait_for(lock, 100us, nothing)) return;
    }
    std::lock_guard lock(pendingMutex);
    count = 0;
    ++currentRound;
}
