#pragma once
#include "runtime/video/VideoPlayer.h"
#include "ui/UIBase.h"

class RawImage;

// A video over the whole screen. It can be closed before its end.
class AdVideoUI : public UIBase {
public:
    // Tells whether it was seen to the end. False when there is none to play.
    static bool Play(Action<bool> onClosed);

    void Init() override;
    bool Shuts() override { return Close(false), true; }

private:
    void OnClickClose() { Close(false); }
    void Close(bool isWatched);

    Ref<VideoPlayer> video;
    Ref<RawImage> image;
    Action<bool> onClosed;

    FIELDS(UIBase, video, image)
    METHODS(OnClickClose)
};
