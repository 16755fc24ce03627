#include "lobby/shop/packs/VideoFX.h"

#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/SealedPackUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/video/VideoPlayer.h"

COMPONENT(Shop::VideoFX)

namespace Shop {
void VideoFX::SetPack(int packTID) {
    std::string look = SealedPackUI::LookOf(packTID);
    vp_Video->clip = Assets::Load<VideoClip>("Video/CardPull/" + (look.empty() ? "CardPull_Common_Video" : look));
}

void VideoFX::Enter() {
    BaseFX::Enter();
    vp_Video->Prepare();
    rawImage_Video->SetTexture(vp_Video->target);
    vp_Video->Play();
    AppSound::PlayUISound(UIEffectSound::CardSEShow);
}

void VideoFX::OnVideoEnd() { ui->ChangeStep(CardOpenStep::Directing); }
}  // namespace Shop
