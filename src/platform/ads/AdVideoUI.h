#pragma once
#include "runtime/video/VideoPlayer.h"
#include "ui/UIBase.h"

class RawImage;
class Slider;

// A video over the whole screen. It can be closed before its end.
class AdVideoUI : public UIBase {
public:
    // Tells once whether it was seen to the end. False when it can't be shown.
    static bool Play(Shared<VideoClip> clip, Action<bool> onClosed);

    void Init() override;
    void Clear() override { onClosed.Take()(false); }
    void OnBackKey() override { Close(false); }

protected:
    void OnFrame() override;

private:
    void OnClickClose() { Close(false); }
    void Close(bool isWatched);

    Ref<VideoPlayer> video;
    Ref<RawImage> image;
    Ref<Slider> slider_Seen;
    Action<bool> onClosed;

    FIELDS(UIBase, video, image, slider_Seen)
    METHODS(OnClickClose)
};
