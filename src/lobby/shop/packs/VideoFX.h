#pragma once
#include "lobby/shop/packs/BaseFX.h"

class RawImage;
class VideoPlayer;

namespace Shop {
// The lights go on: somebody is coming. It can't be skipped; without its clip it is over at once.
class VideoFX : public BaseFX {
public:
    void Enter() override;
    void SetPack(int packTID);  // that bursts

private:
    void OnVideoEnd();

    Ref<VideoPlayer> vp_Video;
    Ref<RawImage> rawImage_Video;

    FIELDS(BaseFX, vp_Video, rawImage_Video)
    METHODS(OnVideoEnd)
};
}  // namespace Shop
