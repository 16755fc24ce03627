/*
 * Puts a picture into imgIcon, given either as a sprite or as an atlas and a name in it.
 */
#include "ui/widgets/UnitIconUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(UnitIconUI)

void UnitIconUI::Apply(const Shared<Sprite>& sprite) { UIUtil::SetImage(imgIcon, sprite); }

void UnitIconUI::Apply(const Shared<Atlas>& spriteAtlas, std::string_view spriteName) {
    UIUtil::SetImageWithAtlas(imgIcon, spriteAtlas, spriteName);
}
