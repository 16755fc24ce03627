#pragma once
#include "runtime/ui/Touches.h"
#include "runtime/video/VideoPlayer.h"
#include "ui/UIManager.h"

class RawImage;

// The logos, one clip after another. A touch goes on to the next.
class LogoSceneUI : public UIManager, public PointerTarget {
public:
    Action<> onNextScene;  // after the last one

    void Init() override;
    void Clear() override;
    void EndReached();  // plays the next clip
    bool OnPointerDown(const Pointer&) override { return true; }
    bool OnPointerClick(const Pointer&) override;

private:
    static constexpr size_t clipsShown = 2;

    Ref<VideoPlayer> videoPlayer;
    Ref<RawImage> imageLogo;
    std::vector<Shared<VideoClip>> clips, listClip;
    size_t playIndex = 0;

    FIELDS(UIManager, videoPlayer, imageLogo, clips)
};
