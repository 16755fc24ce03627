#include "foundation/tables/TableRegister.h"
#include "presentation/graphics/shaders/ShaderCodePropertyTBL.h"
#include "presentation/graphics/shaders/ShaderTBL.h"

TABLE(ShaderTBL)
TABLE(ShaderCodePropertyTBL)

Row<ShaderData> ShaderTBL::GetData(std::string_view shaderName) {
    return FirstThat([&](auto& data) { return data.name == shaderName; });
}

int ShaderCodePropertyTBL::GetPropertyCount(shaderProperty type) {
    auto lines = GetDatas();
    return size_t(type) < lines.size() ? lines[size_t(type)].count : 0;
}

std::string ShaderCodePropertyTBL::GetPropertyName(shaderProperty type, int index) {
    for (const ShaderCodePropertyData& line : GetDatas())
        if (line.kind == type && index >= 0 && size_t(index) < line.names.size()) return line.names[size_t(index)];
    return "";
}
