#include "foundation/config/TPSDKSettings.h"

#include "foundation/config/JsonLoader.h"
#include "runtime/asset/Assets.h"

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(TPSDKSettings, GameKey, IsGooglePlayBuild)

const TPSDKSettings& TPSDKSettings::Inst() {
    static const auto settings =
        JsonLoader::Load<TPSDKSettings>(Assets::Read("platform/TPSDK_Settings.json").value_or("{}"));
    return settings;
}
