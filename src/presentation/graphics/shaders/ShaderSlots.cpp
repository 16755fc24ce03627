#include "presentation/graphics/shaders/ShaderSlots.h"

#include "foundation/resources/Resource.h"
#include "presentation/graphics/Graphics.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"

bool Graphics::SetMaterial(const Shared<Material>& mtrl, const ShaderProperty* shProp, const ShaderMaterial* shMtrl) {
    if (!mtrl || !shProp || !shMtrl) {
        Log::Error(Format("{0} material set failed!", tag));
        return false;
    }
    for (size_t i = 0; i < shaderTexture.size(); ++i) {
        if (!shProp->textures[i] || shMtrl->textures[i].empty()) continue;
        if (auto texture = Resource::TextureTable().Find(shMtrl->textures[i]))
            mtrl->SetTexture(shaderTexture[i], texture);
        else
            Log::Warning(Format("{0} texture find failed! : {1}", tag, shMtrl->textures[i]));
    }
    for (size_t i = 0; i < shaderColor.size(); ++i)
        if (shProp->colors[i]) mtrl->SetColor(shaderColor[i], shMtrl->colors[i]);
    for (size_t i = 0; i < shaderValue.size(); ++i)
        if (shProp->values[i]) mtrl->SetFloat(shaderValue[i], shMtrl->values[i]);
    return true;
}

const Graphics::ShaderConvert* Graphics::GetShaderConvert(int version) {
    static constexpr ShaderConvert known[] = {{0, 7, 7, 18}, {1, 8, 8, 18}};
    for (const ShaderConvert& convert : known)
        if (convert.shaderVersion == version) return &convert;
    Log::Error(Format("{0} ShaderConvert find failed! Now.Ver({1}), Find.Ver({2})", tag, shaderVersion, version));
    return nullptr;
}
