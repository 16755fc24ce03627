#pragma once
#include <optional>
#include <string>

// Who is signed in, as the platform tells it.
struct TPUser {
    std::string uid, platformUID;
    int platformType = 0;
    std::string provider;  // "1" guest, "3" Facebook, "4" Google Play, "5" Google+, "6" Apple
    std::string gameID, email, name, pictureURL, gender, market;
    std::string accessToken, refreshToken, locale, pushToken, gameToken;  // secrets: never in a log
    bool isLinked = false;
    std::string facebookID, googlePlusID, googlePlayID, facebookEmail, googlePlusEmail, googlePlayEmail, appleID;
    std::string blockReason, blockStartDate, blockEndDate;
    bool isAgreedPush = false, isAgreedNightPush = false;
    std::string stream;  // as received

    // None for a text that is no JSON object.
    static std::optional<TPUser> Read(std::string json);
    static std::string WithoutSecrets(const std::string& json);  // for a log: no tokens, and not who it is
    int providerNumber() const;                                  // 0 when it is none
    std::string platformName() const;
    const std::string& toString() const { return stream; }
};
