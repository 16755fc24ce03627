#pragma once
#include <string>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"

class VideoClip;

// Where the videos of the sponsors come from. On a desktop they are clips of the game's own content.
class RewardVideo {
public:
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
