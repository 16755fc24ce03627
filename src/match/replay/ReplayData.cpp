/*
 * Holds a match's clips in a plain list and finds them by linear search, by number or by half
 * inning.
 */
#include "match/replay/ReplayData.h"

#include <algorithm>

namespace DataCenter {
void ReplayData::AddClip(Shared<Replay::Clip> clip) {
    if (clip) clips.push_back(std::move(clip));
}

// A number that no clip has gives an empty pointer, which the caller must expect.
Shared<Replay::Clip> ReplayData::GetClip(int order) const {
    auto found = std::ranges::find(clips, order, &Replay::Clip::order);
    return found != clips.end() ? *found : Shared<Replay::Clip>();
}

std::vector<Shared<Replay::Clip>> ReplayData::GetClips(Engine::InningType half, int inning) const {
    std::vector<Shared<Replay::Clip>> found;
    for (const auto& clip : clips)
        if (clip->common.inning() == inning && clip->common.inningtype() == half) found.push_back(clip);
    return found;
}
}  // namespace DataCenter
