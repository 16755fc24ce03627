#pragma once
#include <algorithm>
#include <array>
#include <span>
#include <string>

#include "runtime/base/Color.h"
#include "runtime/object/Shared.h"

class Material;

// The game's own shaders have numbered slots, so that tables can fill them. A slot is the property of its name.
namespace Graphics {
inline constexpr int shaderVersion = 1;  // of the slots as they are now

inline constexpr std::array shaderTexture{"_MainTex", "_NMGTex",  "_SubTex1", "_SubTex2",
                                          "_VarTex1", "_VarTex2", "_VarTex3", "_VarTex4"};
inline constexpr std::array shaderColor{"_MainCol", "_SubCol1", "_SubCol2", "_SubCol3",
                                        "_VarCol1", "_VarCol2", "_VarCol3", "_VarCol4"};
inline constexpr std::array shaderValue{"_Cutoff",   "_Emission", "_SubCont1", "_SubCont2", "_SubCont3", "_SubCont4",
                                        "_SubCont5", "_SubCont6", "_SubCont7", "_SubCont8", "_VarCont1", "_VarCont2",
                                        "_VarCont3", "_VarCont4", "_VarCont5", "_VarCont6", "_VarCont7", "_VarCont8"};

// Which slots a shader uses.
struct ShaderProperty {
    std::array<bool, shaderTexture.size()> textures{};
    std::array<bool, shaderColor.size()> colors{};
    std::array<bool, shaderValue.size()> values{};
};

// What a material puts into them.
struct ShaderMaterial {
    std::array<std::string, shaderTexture.size()> textures;  // names of the texture cache
    std::array<Color, shaderColor.size()> colors;
    std::array<float, shaderValue.size()> values{};
};

// Fills the slots that the shader uses, and leaves the others alone. Textures must be in the cache already.
bool SetMaterial(const Shared<Material>& mtrl, const ShaderProperty* shProp, const ShaderMaterial* shMtrl);

// How a file of some version numbers its slots.
struct ShaderConvert {
    int shaderVersion, shaderTextureCount, shaderColorCount, shaderValueCount;

    // False, and nothing changes, when the file has another number of slots.
    template <class T>
    bool ConvertShaderTexture(std::span<const T> old, std::span<T> converted, const T& missing) const {
        return Convert(old, converted, missing, shaderTextureCount);
    }
    template <class T>
    bool ConvertShaderColor(std::span<const T> old, std::span<T> converted, const T& missing) const {
        return Convert(old, converted, missing, shaderColorCount);
    }
    template <class T>
    bool ConvertShaderValue(std::span<const T> old, std::span<T> converted) const {
        if (old.size() != size_t(shaderValueCount)) return false;
        std::copy_n(old.begin(), converted.size(), converted.begin());
        return true;
    }

private:
    // The oldest files have seven slots: the fourth came later.
    template <class T>
    static bool Convert(std::span<const T> old, std::span<T> converted, const T& missing, int count) {
        constexpr size_t added = 3;
        if (old.size() != size_t(count)) return false;
        bool lacksOne = old.size() < converted.size();
        for (size_t i = 0; i < converted.size(); ++i)
            converted[i] = lacksOne && i == added ? missing : old[i - (lacksOne && i > added)];
        return true;
    }
};

const ShaderConvert* GetShaderConvert(int version);  // none, and logged, when nobody knows that version
}  // namespace Graphics
