#pragma once
#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "replay/Clip.h"
#include "runtime/object/Shared.h"

// Puts the plays of a match into its file while the match goes on. What was recorded must not change any more.
class PlayWriter {
public:
    explicit PlayWriter(std::string path) : path(std::move(path)), thread([this] { Work(); }) {}
    PlayWriter(const PlayWriter&) = delete;
    ~PlayWriter();  // once all of them are there
    void Write(Shared<Replay::Clip> play);

private:
    void Work();

    const std::string path;
    std::mutex mutex;
    std::condition_variable closing;
    std::vector<Shared<Replay::Clip>> waiting;
    bool isClosing = false;
    std::thread thread;
};
