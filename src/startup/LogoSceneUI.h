#pragma once
#include "runtime/video/VideoPlayer.h"
#include "ui/UIManager.h"

class RawImage;

// The logos, one clip after another.
class LogoSceneUI : public UIManager {
public:
    Action<> onNextScene;  // after the last one

    void Init() override;
    void Clear() override;
    void EndReached();  // plays the next clip

private:
    static constexpr size_t clipsShown = 2;

    Ref<VideoPlayer> videoPlayer;
    Ref<RawImage> imageLogo;
    std::vector<Shared<VideoClip>> clips, listClip;
    size_t playIndex = 0;

    FIELDS(UIManager, videoPlayer, imageLogo, clips)
};
