/*
 * Blends an image through a ring of sprites with a shader that holds two of them: _MainTex is the
 * present one, _SubTex the one after it. PlayTo sets the stretch to cover, and OnFrame raises the
 * blend and moves the index on until finishIndex is reached. Init must have made the material
 * first, or nothing is shown.
 */
#include "ui/widgets/effects/UnitTextureBlend.h"

#include "runtime/asset/Atlas.h"
#include "runtime/base/Clock.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(UnitTextureBlend)

void UnitTextureBlend::Init() {
    if (targetMtrl || !target) return;
    targetMtrl = Material::Create("Tavo Shader/UIFX/Blend_Comp");
    target->SetMaterial(targetMtrl);
}

void UnitTextureBlend::AddSprite(std::string_view atlasName, std::string_view spriteName) {
    AddSprite(UIUtil::GetAtlas(atlasName), spriteName);
}

void UnitTextureBlend::AddSprite(const Shared<Atlas>& atlas, std::string_view spriteName) {
    AddSprite(atlas ? atlas->Find(spriteName) : Shared<Sprite>());
}

void UnitTextureBlend::ChangeTexture(int index, const Shared<Sprite>& sprite) {
    // The material keeps the old texture until the next SetTexture, so a change does not show at
    // once.
    if (sprite && index >= 0 && size_t(index) < sprites.size()) sprites[size_t(index)] = sprite;
}

void UnitTextureBlend::SetTexture(int index) {
    if (!targetMtrl || index < 0 || size_t(index) >= sprites.size()) return;
    target->SetSprite({});
    auto set = [this](const char* name, const Shared<Sprite>& sprite) {
        if (!sprite) return;
        targetMtrl->SetTexture(name, sprite->texture);
        // A sprite may be a part of a larger texture; scale and offset pick out its area.
        targetMtrl->SetTextureScale(name, sprite->area.size());
        targetMtrl->SetTextureOffset(name, sprite->area.min);
    };
    set("_MainTex", sprites[size_t(index)]);
    set("_SubTex", sprites[size_t(NextIndex(index))]);
    target->Redraw();
}

void UnitTextureBlend::Show(float blend) {
    if (!targetMtrl) return;
    targetMtrl->SetFloat("_VarCont1", blend);
    target->Redraw();
}

void UnitTextureBlend::PlayTo(int startIndex, int nextIndex, float timeScale) {
    // Builds a fresh Setting, so blendValue starts from 0 even when another blend was under way.
    setting = {.isPlaying = true, .timeScale = timeScale, .index = startIndex, .finishIndex = nextIndex};
    SetTexture(startIndex);
    Show(0);
}

void UnitTextureBlend::OnFrame() {
    if (!targetMtrl || !setting.isPlaying) return;
    // Adds a fixed step, not the time that has passed: at a timeScale of 2 a picture needs half as
    // many frames.
    setting.blendValue += Clock::step * setting.timeScale;
    if (setting.blendValue < 1) return Show(setting.blendValue);
    setting.blendValue = 0;
    setting.index = NextIndex(setting.index);
    // Tested after the step, so equal start and finish go once round: with three sprites, 1 to 1
    // passes 2 and 0 first.
    setting.isPlaying = setting.index != setting.finishIndex;
    SetTexture(setting.index);
    Show(0);
}
