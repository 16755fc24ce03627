#pragma once
#include <vector>

#include "facts/match/GameMode.h"
#include "match/replay/Clip.h"
#include "runtime/object/Shared.h"

namespace DataCenter {
// The plays of one match, as they were recorded.
class ReplayData {
public:
    void AddClip(Shared<Replay::Clip> clip);
    Shared<Replay::Clip> GetClip(int order) const;
    Shared<Replay::Clip> GetLastClip() const { return clips.empty() ? Shared<Replay::Clip>() : clips.back(); }
    std::vector<Shared<Replay::Clip>> GetClips(Engine::InningType half, int inning) const;

    Match::GameMode gameMode{};
    Match::GameSubMode gameSubMode{};
    std::vector<Shared<Replay::Clip>> clips;  // in the order of their numbers
};
}  // namespace DataCenter
