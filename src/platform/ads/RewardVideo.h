#pragma once
#include <string>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"

class VideoClip;

// The videos that pay a reward. On a desktop they are films of the game's own.
class RewardVideo {
public:
    // A film about the player's club is better than a clip. It tells once whether it was seen to the end, and answers
    // false when there is none to show.
    static inline bool (*ownFilm)(Action<bool> onClosed) = nullptr;

    void Load(const std::string& videoID);
    bool isLoaded() const { return bool(clip); }
    void Show();  // uses it up

    Action<> onLoaded, onStarted;
    Action<std::string> onFailedToLoad;
    Action<> onRewarded;  // it was seen to its end
    Action<> onClosed;    // in any case, and last

private:
    Shared<VideoClip> clip;
};
