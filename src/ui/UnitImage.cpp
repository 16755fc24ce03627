#include "ui/UnitImage.h"

#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(UnitImage)

void UnitImage::OnCreated() {
    Image::OnCreated();
    SetSprite();
}

void UnitImage::SetSprite(std::string_view spriteName) {
    mSpriteName = spriteName;
    SetSprite();
}

void UnitImage::SetSprite(std::string_view atlasName, std::string_view spriteName) {
    LoadAtlas(std::string(atlasName));
    SetSprite(spriteName);
}

void UnitImage::SetSprite(Shared<Atlas> atlas, std::string_view spriteName) {
    mAtlas = std::move(atlas);
    mAtlasName.clear();  // it only tells what to load
    SetSprite(spriteName);
}

void UnitImage::LoadAtlas(std::string atlasName) {
    mAtlas = UIUtil::GetAtlas(atlasName);
    mAtlasName = mAtlas ? std::move(atlasName) : "";
}

// Without a name, the picture that it has stays.
void UnitImage::SetSprite() {
    if (!mAtlas && !mAtlasName.empty()) LoadAtlas(mAtlasName);
    if (mAtlas && !mSpriteName.empty()) SetSprite(mAtlas->Find(mSpriteName));
}
