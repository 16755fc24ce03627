#pragma once
#include <optional>
#include <string>
#include <vector>

#include "foundation/config/ServerConfig.h"
#include "runtime/base/Enum.h"

// Who may play while the game is closed to others.
struct WhiteListConfig {
    struct Data {
        std::string userkey;
        bool IsIncluded(const std::string& key) const { return userkey == key; }
    };
    std::vector<Data> whitelist;

    bool IsIncluded(const std::string& key) const;
};

// The version of the game that the servers accept, and where to get it.
struct VersionBuild {
    struct GameURLData {
        int market = 0;
        std::string url;
    };
    std::string buildVersion;
    std::vector<GameURLData> gameUrlList;

    bool IsVersion() const;
    const GameURLData* GetData() const;  // for this build's store; none when it has no entry
    std::string GetStoreURL() const;
};

struct TPSDKConfig {
    int serviceMode = 0;
};

// What holds for the whole run: a few start values, and the documents that the login downloads.
namespace Config {
ENUM(ProjectType, NON, QMX, RLX, VTL, ZOWR)

ProjectType project();
const std::string& dataPath();
const std::string& assetBundleDir();  // where downloaded packages are kept
int gameMaxInning();
void OnProjectType(ProjectType type);
void OnDataPath(const std::string& path);
void OnGameMaxInning(int innings);

// The servers: those in the data folder, where the game's own service writes them, else those that are built in.
ServerConfig& serverConfig();
bool isServerConfigLoaded();
ServerConfig& LoadServerConfig();
ServerConfig& LoadServerConfig(std::string_view json);
const WhiteListConfig& LoadWhiteListConfig(std::string_view json);
const TPSDKConfig& LoadTPSDKConfig(std::string_view json);
const VersionBuild& LoadVersionBuild(std::string_view json);

const std::optional<WhiteListConfig>& whiteListConfig();
const std::optional<TPSDKConfig>& tpsdkConfig();
const std::optional<VersionBuild>& versionBuild();
}  // namespace Config
