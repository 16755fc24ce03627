#include "ui/AtlasImage.h"

#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"

COMPONENT(AtlasImage)

void AtlasImage::SetSprite(std::string_view spriteName) {
    mSpriteName = spriteName;
    SetSprite();
}

void AtlasImage::SetSprite(Shared<Atlas> atlas, std::string_view spriteName) {
    mAtlas = std::move(atlas);
    SetSprite(spriteName);
}

void AtlasImage::SetSprite() {
    auto image = object().Get<Image>();
    // Without a name, the picture of the template stays.
    if (!mAtlas || !image || (mSpriteName.empty() && image->GetSprite())) return;
    image->SetSprite(mAtlas->Find(mSpriteName));
}
