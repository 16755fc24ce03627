#pragma once
#include <string>

#include "runtime/base/Enum.h"

// How this build of the game behaves: content/AppConfig/app_config.json.
struct AppConfigData {
    NESTED_ENUM(CDN, FTP, HTTP)
    NESTED_ENUM(BundleMode, full, patch)  // all built in, or from downloaded packages
    NESTED_ENUM(Market, AOS, ONESTORE, IOS)
    NESTED_ENUM(Project, Develop, QA, SubMission, Live)

    std::string aosVersion, iosVersion, oneVersion;
    CDN patchMode = CDN::HTTP;
    BundleMode bundleMode = BundleMode::full;
    Market market = Market::AOS;
    Project project = Project::Develop;
    bool useBundleLoadLog = false;
    bool useErrorLogPopup = false;

    static std::string gameVersion();  // of this program
};

namespace AppConfigUtility {
inline constexpr const char* appConfigJsonPath = "AppConfig/app_config";
AppConfigData Load();  // throws an Error when it isn't there or can't be read
}  // namespace AppConfigUtility

namespace AppConfig {
const AppConfigData& appConfigData();  // read on first use
std::string dataPath();
// What the game starts from: the data folder, twelve innings, and the servers unless they are downloaded.
void Setting();
}  // namespace AppConfig
