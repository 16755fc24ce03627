#pragma once
#include <vector>

#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Atlas;
class Image;
class Material;
struct Sprite;

// An image that passes from one picture to the next: the sky behind the menus, from day to night.
class UnitTextureBlend : public UIBase {
public:
    void Init() override;
    void AddSprite(std::string_view atlasName, std::string_view spriteName);
    void AddSprite(const Shared<Atlas>& atlas, std::string_view spriteName);
    void AddSprite(const Shared<Sprite>& sprite) { sprites.push_back(sprite); }
    void ChangeTexture(int index, const Shared<Sprite>& sprite);
    void SetTexture(int index);  // shows that one
    int NextIndex(int index) const { return index + 1 < int(sprites.size()) ? index + 1 : 0; }

    void Play(float timeScale) { PlayTo(setting.index, NextIndex(setting.index), timeScale); }
    // Through all pictures between them, each in 50 frames at a time scale of 1.
    void PlayTo(int startIndex, int nextIndex, float timeScale);
    bool isPlaying() const { return setting.isPlaying; }
    int index() const { return setting.index; }

protected:
    void OnStarted() override { Init(); }
    void OnFrame() override;

private:
    struct Setting {
        bool isPlaying = false;
        float timeScale = 1, blendValue = 0;
        int index = 0, finishIndex = 0;
    };
    void Show(float blend);

    Ref<Image> target;
    std::vector<Shared<Sprite>> sprites;
    Shared<Material> targetMtrl;
    Setting setting;

    FIELDS(UIBase, target, sprites)
};
