#include "foundation/config/AppConfig.h"

#include "foundation/config/Config.h"
#include "foundation/config/JsonLoader.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Device.h"
#include "runtime/device/Folders.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(AppConfigData, aosVersion, iosVersion, oneVersion, patchMode,
                                                bundleMode, market, project, useBundleLoadLog, useErrorLogPopup)

std::string AppConfigData::gameVersion() { return Device::AppVersion(); }

AppConfigData AppConfigUtility::Load() {
    // What the owner of this machine wants goes before what is built in.
    const std::string ownPath = Folders::Config() + "/app_config.json",
                      builtIn = std::string(appConfigJsonPath) + ".json";
    try {
        if (auto own = Files::Read(ownPath)) return JsonLoader::Load<AppConfigData>(*own);
    } catch (const std::exception& error) {
        Log::Warning(Format("{0} can't be read, so the game goes by its own: {1}", ownPath, error.what()));
    }
    auto text = Assets::Read(builtIn);
    if (!text) throw Error(Format("[Error] Not Found ./Assets/Resource_InBuild/Resources/{0}", builtIn));
    return JsonLoader::Load<AppConfigData>(*text);
}

const AppConfigData& AppConfig::appConfigData() {
    static const AppConfigData data = AppConfigUtility::Load();
    return data;
}

std::string AppConfig::dataPath() { return Folders::Data(); }

void AppConfig::Setting() {
    Config::OnProjectType(Config::ProjectType::RLX);
    Config::OnDataPath(dataPath());
    Config::OnGameMaxInning(12);
    if (appConfigData().bundleMode != AppConfigData::BundleMode::patch) Config::LoadServerConfig();
}
