#include "lobby/shop/packs/VideoFX.h"

#include "lobby/shop/packs/CardOpenFX_N.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/video/VideoPlayer.h"

COMPONENT(Shop::VideoFX)

namespace Shop {
void VideoFX::Enter() {
    BaseFX::Enter();
    vp_Video->Prepare();
    rawImage_Video->SetTexture(vp_Video->target);
    vp_Video->Play();
    AppSound::PlayUISound(UIEffectSound::CardSEShow);
}

void VideoFX::OnVideoEnd() { ui->ChangeStep(CardOpenStep::Directing); }
}  // namespace Shop
