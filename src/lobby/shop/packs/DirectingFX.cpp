#include "lobby/shop/packs/DirectingFX.h"

#include "foundation/timers/InvokeManager.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/Director.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"

COMPONENT(Shop::DirectingFX)

namespace Shop {
constexpr std::string_view endOfShot = "CardOpenDirecting";

void DirectingFX::Enter() {
    BaseFX::Enter();
    shot = +DirectionType::Directing_1;
    StartShot();
}

void DirectingFX::Exit() {
    InvokeManager::Inst().CancelInvoke(endOfShot);
    director().EndDirecting();
    BaseFX::Exit();
}

void DirectingFX::StartShot() {
    constexpr float secondsWithoutRow = 1;
    director().Directing(DirectionType(shot));
    auto row = director().currentData;
    InvokeManager::Inst().InvokeFixed(endOfShot, Bind(this, &DirectingFX::OnNextDirection),
                                      row ? row->animationTime : secondsWithoutRow);
    anim_Cut->Rewind();
    anim_Cut->Play();
}

void DirectingFX::OnNextDirection() {
    if (++shot < +DirectionType::Max)
        StartShot();
    else
        ui->ChangeStep(CardOpenStep::View);
}
}  // namespace Shop
