/*
 * Finds or creates the material of a graphic at the start and lets derived effects write to it.
 * Until OnStarted has found one, Write does nothing.
 */
#include "ui/widgets/effects/ShaderEffect.h"

#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Graphic.h"

COMPONENT(ShaderEffect)

void ShaderEffect::OnStarted() {
    graphic = object().Get<Graphic>();
    if (!graphic) return;
    if (!graphic->GetMaterial() && !shader.empty()) graphic->SetMaterial(Material::Create(shader));
    // Read back from the graphic, so that a material it already had is used as well as a new one.
    animat = graphic->GetMaterial();
    if (animat && picture) animat->SetTexture("_SubTex1", picture);
}

void ShaderEffect::Write(std::string_view property, float value) {
    // animat is set only after graphic was found, so graphic needs no check of its own below.
    if (!animat || animat->GetFloat(property) == value) return;
    animat->SetFloat(property, value);
    graphic->Redraw();
}

void ShaderEffect::Write(std::string_view property, const Color& value) {
    if (!animat || animat->GetColor(property) == value) return;
    animat->SetColor(property, value);
    graphic->Redraw();
}
