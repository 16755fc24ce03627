#pragma once
#include <string>

// How this build speaks to its platform: content/TPSDK_Settings.json.
struct TPSDKSettings {
    std::string GameKey, GoogleGameID, FacebookID;
    bool IsGooglePlayBuild = true;  // else from the other store

    static constexpr const char* ServiceMode = "real";
    static const TPSDKSettings& Inst();  // read on first use
    // Usage logs and permission checks are for test builds.
    static bool isTestBuild() { return std::string_view(ServiceMode) != "real"; }
};
