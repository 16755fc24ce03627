#include "foundation/tables/TableReader.h"
#include "foundation/tables/TableRegister.h"
#include "match/presentation/ball/PitchSpinTBL.h"
#include "match/presentation/players/FormerPartsTables.h"
#include "match/presentation/players/PartsItemTables.h"
#include "match/presentation/players/PlayerScaleTBL.h"
#include "match/presentation/players/TeamPartsTBL.h"
#include "runtime/base/Format.h"

TABLE(PartsColorTBL)
TABLE(PartsItemTBL)
TABLE(PartsMaterialTBL)
TABLE(PartsRescPathTBL)
TABLE(PitchSpinTBL)
TABLE(PlayerDefinePartsItemTBL)
TABLE(PlayerScaleTBL)
TABLE(TeamPartsTBL)
TABLE(TeamUniformTBL)

std::string_view PlayerPartsTBL::GetSpecialMotionName(int cardTID, Engine::E_PLAYER_POSITION role, bool isLeftHand) {
    auto row = GetData(cardTID);
    if (!row) return {};
    auto unless = [](char otherTrade, std::string_view path, std::string_view motion) {
        return path.find(otherTrade) == path.npos ? motion : std::string_view();
    };
    if (role != Engine::ePP_BATTER) return unless('B', row->specialMotionPath_P, row->specialMotion_P);
    return isLeftHand ? unless('P', row->specialMotionPath_BL, row->specialMotion_BL)
                      : unless('P', row->specialMotionPath_BR, row->specialMotion_BR);
}

bool PartsItemData::isSpecialFace() const {
    auto has = [&](const char* tag) { return resource.find(tag) != resource.npos; };
    return type == partsType::face && (has("_S_") || has("_SS_") || has("_Real_"));
}

void PartsMaterialData::ReadColumns(Cells& cells) {
    const Graphics::ShaderConvert& file = *Graphics::GetShaderConvert(cells.version);
    auto oldTextures = textures;
    auto oldColors = colors;
    auto names = std::span(oldTextures).first(size_t(file.shaderTextureCount));
    auto ids = std::span(oldColors).first(size_t(file.shaderColorCount));
    cells.Read(TID, Skip(2), mesh, materialIndex, material, shader, names, ids, values);
    file.ConvertShaderTexture<std::string>(names, textures, {});
    file.ConvertShaderColor<int>(ids, colors, 0);
}

bool PartsMaterialTBL::Load(TableReader& reader) {
    int version = 0;
    reader.ReadVersion(version);
    if (Graphics::GetShaderConvert(version)) return GroupTable::Load(reader);
    Destroy();
    return false;
}

Color PartsColorTBL::GetColor(int tid) {
    auto row = GetData(tid);
    return row ? Color{row->r / 255.0f, row->g / 255.0f, row->b / 255.0f, row->a / 255.0f} : Color();
}

void PartsRescPathData::ReadColumns(Cells& cells) {
    std::string kind;
    cells.Read(rescType, kind);
    if (!kind.empty()) Cells("PartsRescPath", 0, kind).Read(type);
    cells.Read(itemTag, Skip(), rescPath);
}

std::string PartsRescPathData::GetRescPath(partsType kind, int teamPartsTID) const {
    return Format(rescPath, NameOf(kind), teamPartsTID);
}

Row<PartsRescPathData> PartsRescPathTBL::GetData(PartsRescType rescType, partsType type, std::string_view resource) {
    return FirstThat([&](auto& row) {
        return row.rescType == rescType && (row.type == partsType::total || row.type == type) &&
               !row.rescPath.empty() && resource.find(row.itemTag) != resource.npos;
    });
}

void PlayerScaleData::ReadColumns(Cells& cells) {
    int dataCount = 0;
    cells.Read(TID, type, desc, dataCount);
    if (type < bodyType::normal || type >= bodyType::total) cells.FailLine("no uniform fits that body type");
    for (int i = 0; i < dataCount; ++i) {
        PlayerScaleDataItem& bone = boneData.emplace_back();
        cells.Read(bone.name);
        for (Vec3* three : {&bone.position, &bone.rotation, &bone.scale}) cells.Read(three->x, three->y, three->z);
    }
}
