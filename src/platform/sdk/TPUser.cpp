/*
 * Reads the platform's JSON about the signed-in player into a TPUser and makes a shortened form of
 * it for the log. Read takes nearly all fields as text through TextOf, whatever their JSON type,
 * and keeps the received text in stream. WithoutSecrets works on the raw text by itself, so it can
 * be used before or without Read.
 */
#include "platform/sdk/TPUser.h"

#include <nlohmann/json.hpp>

#include "runtime/base/Number.h"

using nlohmann::json;

namespace {
// Gives the value as text: the string "5" and the number 5 both become 5, without quotes. A
// missing key and a JSON null both give an empty text, so callers can't tell them apart.
std::string TextOf(const json& user, const char* key) {
    auto found = user.find(key);
    if (found == user.end() || found->is_null()) return {};
    return found->is_string() ? found->get<std::string>() : found->dump();
}

bool isYes(const json& user, const char* key) {
    auto found = user.find(key);
    return found != user.end() && (*found == "1" || *found == "true");
}
}  // namespace

std::optional<TPUser> TPUser::Read(std::string text) {
    // The false keeps parse from throwing. Broken text then gives a discarded value, which is no
    // object, and the next line returns none for it.
    json user = json::parse(text, nullptr, false);
    if (!user.is_object()) return {};
    TPUser read;
    // Pairs each member with its key, and the two names aren't always alike: uid comes from "id"
    // and accessToken from "accessTokenPlatform". A new text field needs only a pair here and its
    // member.
    for (auto [field, key] : {std::pair{&TPUser::uid, "id"},
                              {&TPUser::platformUID, "platformUID"},
                              {&TPUser::provider, "provider"},
                              {&TPUser::gameID, "gameID"},
                              {&TPUser::email, "email"},
                              {&TPUser::name, "name"},
                              {&TPUser::pictureURL, "pictureURL"},
                              {&TPUser::gender, "gender"},
                              {&TPUser::market, "market"},
                              {&TPUser::accessToken, "accessTokenPlatform"},
                              {&TPUser::refreshToken, "refreshTokenPlatform"},
                              {&TPUser::locale, "locale"},
                              {&TPUser::pushToken, "pushToken"},
                              {&TPUser::gameToken, "gameToken"},
                              {&TPUser::facebookID, "facebookID"},
                              {&TPUser::googlePlusID, "googlePlusID"},
                              {&TPUser::googlePlayID, "googlePlayID"},
                              {&TPUser::facebookEmail, "facebookEmail"},
                              {&TPUser::googlePlusEmail, "googlePlusEmail"},
                              {&TPUser::googlePlayEmail, "googlePlayEmail"},
                              {&TPUser::appleID, "appleID"},
                              {&TPUser::blockReason, "blockReason"},
                              {&TPUser::blockStartDate, "blockStartDate"},
                              {&TPUser::blockEndDate, "blockEndDate"}})
        read.*field = TextOf(user, key);
    // Both "1001" and 1001 are read as 1001; a missing value or one that is no number gives 0.
    read.platformType = ToInt(TextOf(user, "platformType")).value_or(0);
    read.isLinked = !TextOf(user, "isLinked").empty();
    read.isAgreedPush = isYes(user, "isAgreedPush");
    read.isAgreedNightPush = isYes(user, "isAgreedNightPush");
    // The move comes last because it empties text; the parsed object holds its own copies.
    read.stream = std::move(text);
    return read;
}

// What may be told is listed, so that a field which a platform adds one day stays a secret too.
std::string TPUser::WithoutSecrets(const std::string& text) {
    // Text that is no JSON object contains none of the keys, so the result is then {} and none of
    // the broken text reaches the log.
    json user = json::parse(text, nullptr, false), told = json::object();
    for (auto* key : {"provider", "platformType", "market", "locale", "isLinked", "isAgreedPush", "isAgreedNightPush"})
        if (user.contains(key)) told[key] = user[key];
    return told.dump();
}

// The provider is kept as text, so "4" gives 4.
int TPUser::providerNumber() const { return ToInt(provider).value_or(0); }

std::string TPUser::platformName() const {
    switch (providerNumber()) {
        case 1: return "Guest";
        case 3: return "Fan pass";
        case 4: return "Gate key";
        case 5: return "Member card";
        default: return {};
    }
}
