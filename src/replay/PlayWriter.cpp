#include "replay/PlayWriter.h"

#include <chrono>

#include "replay/ReplayStream.h"

PlayWriter::~PlayWriter() {
    {
        std::lock_guard lock(mutex);
        isClosing = true;
    }
    closing.notify_one();
    thread.join();
}

// In auto play a thousand come in a second, and to wake somebody for each would cost as much as writing it.
void PlayWriter::Write(Shared<Replay::Clip> play) {
    std::lock_guard lock(mutex);
    waiting.push_back(std::move(play));
}

// After a failure the file is left alone: a play would be missing in the middle.
void PlayWriter::Work() {
    constexpr std::chrono::milliseconds pause(100);
    std::optional<Files::Appender> file;
    bool isKept = true;
    for (std::unique_lock lock(mutex);;) {
        const bool isLast = closing.wait_for(lock, pause, [this] { return isClosing; });
        const auto plays = std::exchange(waiting, {});
        lock.unlock();
        for (const auto& play : plays) isKept = isKept && ReplayStream::Write(file, path, *play);
        if (isLast) return;
        lock.lock();
    }
}
