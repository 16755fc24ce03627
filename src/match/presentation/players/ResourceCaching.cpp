#include "match/presentation/players/ResourceCaching.h"

#include "cards/tables/TeamListTBL.h"
#include "foundation/resources/Resource.h"
#include "foundation/resources/ResourcePathConfig.h"
#include "match/presentation/players/PartsItemTables.h"
#include "match/presentation/players/TeamPartsTBL.h"
#include "match/stadium/StadiumManager.h"
#include "presentation/graphics/RenderTextureBuilder.h"
#include "runtime/base/Utf.h"
#include "runtime/body/MotionClip.h"
#include "runtime/body/Rig.h"
#include "ui/UIUtil.h"

namespace {
bool StandsForWriting(std::string_view texture) {
    return texture.find("Nam01RTTX256") != texture.npos || texture.find("Num01RTTX256") != texture.npos;
}

std::string BuildWriting(const std::string& text, const std::string& written, const std::string& font) {
    constexpr size_t mostAtFullSize = 6;
    std::string key = text + font;
    if (Resource::TextureTable().ContainsKey(key)) return key;
    auto texture =
        RenderTextureBuilder().Build(written, Utf::Count(written) > mostAtFullSize ? 0.8f : 1, Font::Find(font));
    texture->mipmaps = true;
    Resource::TextureTable().Add(key, texture);
    return key;
}
}  // namespace

SceneObject& ResourceCaching::CreateDefaultModel(SceneObject* parent) {
    SceneObject& model = Stage::Create("Model", parent);
    model.Add<Rig>()->Build(Assets::Load<Skeleton>(ResourcePathConfig::g_PlayerBaseModelPath));
    return model;
}

Shared<MotionClip> ResourceCaching::FindMotion(std::string_view name) {
    return AssetManager::LoadAssetRes<MotionClip>("Player/Motion", name);
}

void ResourceCaching::LoadStadiumTexture(int teamTID, int teamPartsTID, bool isHome) {
    using enum res_stadium;
    auto load = [](res_stadium key, std::string_view folder, std::string_view file) {
        if (!file.empty()) Resource::TextureTable().Load(NameOf(key), folder, file);
    };
    constexpr std::string_view flags = "Texture/Stadium/Flag";
    if (auto team = TeamListTBL::GetData(teamTID)) load(isHome ? flag_home : flag_away, flags, team->teamFlag(isHome));
    if (isHome) load(flag_korea, flags, "FLG99001");
    if (auto kit = TeamPartsTBL::GetData(teamPartsTID))
        load(isHome ? dugout_home : dugout_away, "Texture/Stadium/Dugout", kit->res_dugout);
}

bool ResourceCaching::LoadPartsItemResc(int partsItemTID, int teamPartsTID) {
    constexpr size_t normalMapSlot = 1;
    auto item = PartsItemTBL::GetData(partsItemTID);
    auto rows = PartsMaterialTBL::GetDatas(partsItemTID);
    if (!item || rows.empty()) return false;
    auto folderOf = [&](PartsRescType kind, int team) {
        auto path = PartsRescPathTBL::GetData(kind, item->type, item->resource);
        return path ? path->GetRescPath(item->type, team) : std::string();
    };
    for (const PartsMaterialData& row : rows) {
        if (row.mesh != "-") Resource::MeshTable().Load(folderOf(PartsRescType::Mesh, 0), row.mesh);
        for (size_t slot = 0; slot < row.textures.size(); ++slot) {
            const std::string& name = row.textures[slot];
            if (name.empty() || StandsForWriting(name)) continue;
            auto folder =
                folderOf(slot == normalMapSlot ? PartsRescType::Normal : PartsRescType::Texture, teamPartsTID);
            if (folder.empty()) continue;
            if (auto texture = Resource::TextureTable().Load(folder, name)) texture->mipmaps = true;
        }
    }
    return true;
}

std::string ResourceCaching::BuildNameTexture(const std::string& backName, const std::string& font) {
    return BuildWriting(backName, UIUtil::ConvertName(backName), font);
}

std::string ResourceCaching::BuildNumberTexture(const std::string& backNo, const std::string& font) {
    return BuildWriting(backNo, backNo, font);
}
