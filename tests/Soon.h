#pragma once
#include <chrono>
#include <thread>

// Whether that comes true. Another process may still be at it.
template <class Holds>
bool Soon(Holds holds) {
    for (int tenths = 0; tenths < 600; ++tenths) {
        if (holds()) return true;
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    }
    return false;
}
