#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class RawImage;
class VideoClip;
class VideoPlayer;

// Plays one video at a time: on a picture of a screen, or over the whole window behind the interface. It is made when
// it is first needed, and again in the next scene. All calls give false when it can't be.
class VideoPlayerUI : public UIBase {
public:
    static bool Prepare(const Shared<VideoClip>& clip);
    // The action comes when the clip is over; without one, onStart doesn't come either.
    static bool Play(const Shared<VideoClip>& clip, Action<> action = {}, bool isLoop = false,
                     bool isVideoDoneClose = true);
    static bool Play(const Shared<VideoClip>& clip, const Ref<RawImage>& rawImage, Action<> action = {},
                     Action<> onStart = {}, bool isLoop = false, bool isVideoDoneClose = true);
    // The clip that was prepared.
    static bool Play(const Ref<RawImage>& rawImage, Action<> action = {}, Action<> onStart = {}, bool isLoop = false,
                     bool isVideoDoneClose = true);
    static bool Stop();
    static bool isPlaying();
    static double currentFrameRate();  // how much of the clip was shown, 0 to 1; 1 without a player

    void Init() override;
    void Clear() override { videoPlayer = nullptr; }

private:
    static Ref<VideoPlayerUI> player();
    void Apply(const Shared<VideoClip>& clip, const Ref<RawImage>& picture, Action<> action, Action<> onStart,
               bool isLoop, bool isVideoDoneClose);
    void OnEnd(bool isVideoDoneClose);

    static inline Ref<VideoPlayerUI> instance;
    Ref<VideoPlayer> videoPlayer;
    Ref<RawImage> wholeWindow;
    Action<> onEnd;

    FIELDS(UIBase, wholeWindow)
};
