#include "lobby/scene/LobbySky.h"

#include "foundation/settings/GameSetting.h"
#include "runtime/asset/Assets.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/pictures/SkinUtility.h"
#include "ui/widgets/effects/UnitTextureBlend.h"

RECORD(LobbySky)

void LobbySky::Show() {
    if (!blender) return;
    blender->Init();
    for (int time = 0; shown == SkinTime::Max && time < +SkinTime::Max; ++time) blender->AddSprite(Shared<Sprite>());
    shown = SkinTime(GameSetting::nSkinTime);
    Load(shown);
    blender->SetTexture(+shown);
}

void LobbySky::Load(SkinTime time) {
    auto theme = Manage::Skin::Utility::GetResource(SkinType(+SkinType::Main_BG_Morning + +time));
    blender->ChangeTexture(+time, theme ? theme : Assets::Load<Sprite>(pictures.at(size_t(time))));
}

void LobbySky::Follow() {
    auto now = Manage::Skin::Utility::GetCurrentSkinTime();
    if (now == shown || !blender) return;
    for (int time = 0; time < +SkinTime::Max; ++time) Load(SkinTime(time));  // it may pass through another one
    blender->PlayTo(+shown, +now, 1);
    shown = now;
    GameSetting::UpdateSetting(SettingType::SkinTime, now);
}

Ref<LayoutRect> LobbySky::rect() const { return blender ? blender->rectTransform() : nullptr; }
