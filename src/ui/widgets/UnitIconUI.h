/*
 * Wraps a single Image, so that callers can fill an icon without knowing how it is laid out.
 */
#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Atlas;
class Image;
struct Sprite;

class UnitIconUI : public UIBase {
public:
    void Apply(const Shared<Sprite>& sprite);
    void Apply(const Shared<Atlas>& spriteAtlas, std::string_view spriteName);

private:
    Ref<Image> imgIcon;

    FIELDS(UIBase, imgIcon)
};
