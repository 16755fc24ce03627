#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Shared.h"

class Atlas;
class Image;

// Stands beside an image and gives it its picture by name, out of an atlas.
class AtlasImage : public Component {
public:
    void SetSprite(std::string_view spriteName);
    void SetSprite(Shared<Atlas> atlas, std::string_view spriteName);

protected:
    void OnStarted() override { SetSprite(); }

private:
    void SetSprite();

    Shared<Atlas> mAtlas;
    std::string mSpriteName;

    FIELDS(Component, mAtlas, mSpriteName)
};
