/*
 * Keeps a picture in step with the worn skin and the button above it by checking both on every
 * frame.
 */
#include "ui/pictures/SkinPicture.h"

#include "account/UserInfo.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Selectable.h"
#include "ui/pictures/SkinUtility.h"

COMPONENT(SkinPicture)

SkinType SkinPicture::Current() const {
    // Max means no separate picture for the pressed state, so the button needn't be looked up.
    if (pressed == SkinType::Max) return type;
    auto button = object().GetAbove<Selectable>();
    return button && button->state() == Selectable::State::Pressed ? pressed : type;
}

void SkinPicture::OnFrame() {
    const int skin = UserInfo::Inst().accountSkinTID();
    // Loads a sprite only when the skin or the picture has changed.
    if (skin == shownSkin && Current() == shown) return;
    shownSkin = skin;
    shown = Current();
    SetSprite(Manage::Skin::Utility::GetResource(shown));
}
