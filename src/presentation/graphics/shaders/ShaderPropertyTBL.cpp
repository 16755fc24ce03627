#include "presentation/graphics/shaders/ShaderPropertyTBL.h"

#include "foundation/tables/TableReader.h"
#include "foundation/tables/TableRegister.h"

template <class AnyCells>
void ShaderProperty::ReadColumns(AnyCells& cells) {
    const Graphics::ShaderConvert& file = *Graphics::GetShaderConvert(cells.version);
    std::array<bool, Graphics::shaderValue.size()> flags{};
    cells.Read(name);
    auto read = [&](int count) {
        for (int i = 0; i < count; ++i) cells.Read(IfOne{flags[size_t(i)]});
        return std::span<const bool>(flags).first(size_t(count));
    };
    file.ConvertShaderTexture<bool>(read(file.shaderTextureCount), std::span(textures), false);
    file.ConvertShaderColor<bool>(read(file.shaderColorCount), std::span(colors), false);
    file.ConvertShaderValue<bool>(read(file.shaderValueCount), std::span(values));
}

TABLE(ShaderPropertyTBL)

bool ShaderPropertyTBL::Load(TableReader& reader) {
    int version = 0;
    reader.ReadVersion(version);
    if (Graphics::GetShaderConvert(version)) return ListTable::Load(reader);
    Destroy();
    return false;
}

void ShaderPropertyTBL::Destroy() {
    ListTable::Destroy();
    dicData.clear();
}

void ShaderPropertyTBL::AddData(const ShaderProperty& row) {
    if (!dicData.emplace(row.name, &row).second) Refuse("another row has the name " + row.name);
}

Row<ShaderProperty> ShaderPropertyTBL::GetData(std::string_view shaderName) {
    auto found = Inst().dicData.find(shaderName);
    return found == Inst().dicData.end() ? nullptr : found->second;
}

namespace {
template <class Flags>
int CountUsed(std::string_view shaderName, Flags Graphics::ShaderProperty::*flags) {
    auto row = ShaderPropertyTBL::GetData(shaderName);
    return row ? int(std::count(((*row).*flags).begin(), ((*row).*flags).end(), true)) : 0;
}
}  // namespace

int ShaderPropertyTBL::GetTextureCount(std::string_view shaderName) {
    return CountUsed(shaderName, &Graphics::ShaderProperty::textures);
}
int ShaderPropertyTBL::GetColorCount(std::string_view shaderName) {
    return CountUsed(shaderName, &Graphics::ShaderProperty::colors);
}
int ShaderPropertyTBL::GetFloatValueCount(std::string_view shaderName) {
    return CountUsed(shaderName, &Graphics::ShaderProperty::values);
}
