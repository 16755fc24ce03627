#include "presentation/graphics/setters/ShadowObject.h"

#include "runtime/draw/Material.h"

namespace Graphics {
namespace {
constexpr const char* colorOf = "_MainCol";
}

ShadowObject::ShadowObject(Ref<SceneObject> go, bool sharedMtrl) : go(go), active(go && go->Active()) {
    auto renderer = go ? go->Get<MeshRenderer>() : nullptr;
    if (!renderer || renderer->SharedMaterials().empty()) return;
    mtrl = (sharedMtrl ? renderer->SharedMaterials() : renderer->Materials())[0];
}

// In no time at once, and no fade goes on.
void ShadowObject::FadeTo(const Color& color, float chgTime) {
    ShadowData from, to;
    from.color = mtrl->GetColor(colorOf);
    to.color = color;
    lerp.Stop();
    if (!lerp.Active(from, to, chgTime)) mtrl->SetColor(colorOf, color);
}

void ShadowObject::SetShadow(float chgTime) {
    if (isValid() && GetActive()) FadeTo(tblData.color, chgTime);
}

void ShadowObject::SetActive(bool value, float chgTime) {
    active = value;
    if (!isValid() || (!value && !GetActive())) return;
    if (value) {
        if (!GetActive() && chgTime > 0) mtrl->SetColor(colorOf, Color::White());
        FadeTo(tblData.color, chgTime);
        go->SetActive(true);
    } else if (chgTime > 0) {
        FadeTo(Color::White(), chgTime);
    } else {
        lerp.Stop();
        go->SetActive(false);
    }
}

void ShadowObject::Refresh(float deltaTime) {
    if (!isValid() || !GetActive()) return;
    if (lerp.isActive()) {
        ShadowData now;
        lerp.Update(deltaTime, now);
        mtrl->SetColor(colorOf, now.color);
    }
    if (!lerp.isActive() && !active) go->SetActive(false);
}

}  // namespace Graphics
