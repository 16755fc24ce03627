#pragma once
#include <string>
#include <string_view>

#include "foundation/tables/Table.h"

struct ShaderData {
    std::string name;
    int textureCount = 0;
    std::string textureColorName;
    std::array<std::string, 4> textureName;
    int valueCount = 0;
    std::array<std::string, 3> valueName;
    bool useBlendColor = false;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.ReadNamed("name, textureCount, textureColorName, textureName, valueCount, valueName, useBlendColor", name,
                        textureCount, textureColorName, textureName, valueCount, valueName, IfOne{useBlendColor});
    }
};

// What the shaders are, for people.
class ShaderTBL : public ListTable<ShaderTBL, ShaderData> {
public:
    ShaderTBL() : ListTable("ShaderTBL") {}
    static Row<ShaderData> GetData(std::string_view shaderName);
};
