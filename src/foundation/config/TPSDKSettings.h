#pragma once
#include <string>

// How this build meets its platform: content/platform/TPSDK_Settings.json.
struct TPSDKSettings {
    static const TPSDKSettings& Inst();  // read on first use; without that file, as it stands here

    std::string GameKey;            // a secret: never in a log
    bool IsGooglePlayBuild = true;  // its store has achievements and leader boards
    static constexpr const char* ServiceMode = "real";
};
