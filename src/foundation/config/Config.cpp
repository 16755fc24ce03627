#include "foundation/config/Config.h"

#include <filesystem>

#include "foundation/config/AppConfig.h"
#include "foundation/config/JsonLoader.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Files.h"
#include "runtime/device/Folders.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(WhiteListConfig::Data, userkey)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(WhiteListConfig, whitelist)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(VersionBuild::GameURLData, market, url)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(VersionBuild, buildVersion, gameUrlList)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(TPSDKConfig, serviceMode)

namespace {
struct Values {
    Config::ProjectType project = Config::ProjectType::NON;
    std::string dataPath = Folders::Data();
    std::string assetBundleDir = dataPath + "/AssetBundle";
    int gameMaxInning = 12;
    std::optional<ServerConfig> servers;
    std::optional<WhiteListConfig> whiteList;
    std::optional<TPSDKConfig> platform;
    std::optional<VersionBuild> version;
};
Values& Kept() {
    static auto* values = new Values;
    return *values;
}
}  // namespace

bool WhiteListConfig::IsIncluded(const std::string& key) const {
    return std::any_of(whitelist.begin(), whitelist.end(), [&](const Data& data) { return data.IsIncluded(key); });
}

bool VersionBuild::IsVersion() const { return !buildVersion.empty() && buildVersion == AppConfigData::gameVersion(); }

const VersionBuild::GameURLData* VersionBuild::GetData() const {
    int market = +AppConfig::appConfigData().market;
    for (const GameURLData& data : gameUrlList)
        if (data.market == market) return &data;
    return nullptr;
}

std::string VersionBuild::GetStoreURL() const {
    auto* data = GetData();
    return data ? data->url : "";
}

Config::ProjectType Config::project() { return Kept().project; }
const std::string& Config::dataPath() { return Kept().dataPath; }
const std::string& Config::assetBundleDir() { return Kept().assetBundleDir; }
int Config::gameMaxInning() { return Kept().gameMaxInning; }
void Config::OnProjectType(ProjectType type) { Kept().project = type; }
void Config::OnGameMaxInning(int innings) { Kept().gameMaxInning = innings; }

void Config::OnDataPath(const std::string& path) {
    Kept().dataPath = path;
    Kept().assetBundleDir = path + "/AssetBundle";
}

ServerConfig& Config::serverConfig() { return Kept().servers ? *Kept().servers : LoadServerConfig(); }

bool Config::isServerConfigLoaded() { return bool(Kept().servers); }

ServerConfig& Config::LoadServerConfig() {
    // The game's own service picks free ports and writes them down here.
    if (auto written = Files::Read(dataPath() + "/server_config.json")) return LoadServerConfig(*written);
    auto builtIn = Assets::Read("server_config.json");
    return LoadServerConfig(builtIn ? *builtIn : "{}");
}

ServerConfig& Config::LoadServerConfig(std::string_view json) {
    return Kept().servers.emplace(JsonLoader::Load<ServerConfig>(json));
}
const WhiteListConfig& Config::LoadWhiteListConfig(std::string_view json) {
    return Kept().whiteList.emplace(JsonLoader::Load<WhiteListConfig>(json));
}
const TPSDKConfig& Config::LoadTPSDKConfig(std::string_view json) {
    return Kept().platform.emplace(JsonLoader::Load<TPSDKConfig>(json));
}

const VersionBuild& Config::LoadVersionBuild(std::string_view json) {
    return Kept().version.emplace(JsonLoader::Load<VersionBuild>(json));
}

const std::optional<WhiteListConfig>& Config::whiteListConfig() { return Kept().whiteList; }
const std::optional<TPSDKConfig>& Config::tpsdkConfig() { return Kept().platform; }
const std::optional<VersionBuild>& Config::versionBuild() { return Kept().version; }
