#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Image.h"

class Atlas;

// An image that knows its atlas and the name of its sprite: <UnitImage mAtlasName="Icons" mSpriteName="gear"/>.
class UnitImage : public Image {
public:
    const Shared<Atlas>& spriteAtlas() const { return mAtlas; }
    const std::string& spriteName() const { return mSpriteName; }

    using Image::SetSprite;
    void SetSprite(std::string_view spriteName);
    void SetSprite(std::string_view atlasName, std::string_view spriteName);
    void SetSprite(Shared<Atlas> atlas, std::string_view spriteName);

    // On the one that an object has; false when it has none.
    template <class... Names>
    static bool SetSprite(const Ref<SceneObject>& target, const Names&... names) {
        Ref<UnitImage> image = target ? target->Get<UnitImage>() : nullptr;
        if (image) image->SetSprite(names...);
        return bool(image);
    }

protected:
    void OnCreated() override;

private:
    void SetSprite();
    void LoadAtlas(std::string atlasName);

    Shared<Atlas> mAtlas;
    std::string mSpriteName, mAtlasName;

    FIELDS(Image, mAtlas, mSpriteName, mAtlasName)
};
