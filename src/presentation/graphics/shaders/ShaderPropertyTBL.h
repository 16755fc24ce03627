#pragma once
#include <string>
#include <string_view>
#include <unordered_map>

#include "foundation/tables/Table.h"
#include "presentation/graphics/shaders/ShaderSlots.h"

// The slots that a shader uses, by the last part of its name.
struct ShaderProperty : Graphics::ShaderProperty {
    std::string name;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells);
};

// Files may be of an older version, with fewer slots.
class ShaderPropertyTBL : public ListTable<ShaderPropertyTBL, ShaderProperty> {
public:
    static Row<ShaderProperty> GetData(std::string_view shaderName);
    // How many slots it uses; 0 when nobody knows the shader.
    static int GetTextureCount(std::string_view shaderName);
    static int GetColorCount(std::string_view shaderName);
    static int GetFloatValueCount(std::string_view shaderName);

    bool Load(TableReader& reader) override;
    void Destroy() override;

protected:
    void AddData(const ShaderProperty& row) override;

private:
    std::unordered_map<std::string_view, const ShaderProperty*> dicData;
};
