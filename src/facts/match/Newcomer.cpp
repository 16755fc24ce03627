/*
 * Tells whether the user is new to the game, and prepares the settings for his first match by
 * hand. isOne judges by the account's level, or by a local setting while nobody is signed in.
 * LendHands uses it to decide whether the helping options are switched on.
 */
#include "facts/match/Newcomer.h"

#include "account/UserInfo.h"
#include "facts/match/DataManager.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"

namespace {
bool hasSignedIn() { return UserInfo::Inst().accountID() > 0; }
}  // namespace

// In the practice of the login it is who never signed in on this machine.
bool Newcomer::isOne() {
    constexpr int lastLevel = 2;
    return hasSignedIn() ? UserInfo::Inst().account.accountLevel() <= lastLevel : GameSetting::nSkinID == 0;
}

bool Newcomer::isAtFirstGame() {
    // The manager may be absent, which counts as not being at that game.
    const auto& quickMatch = DataCenter::Inst::quickMatchMgr;
    return quickMatch && quickMatch->isFirstGame;
}

bool Newcomer::isAtSecondGame() {
    const auto& quickMatch = DataCenter::Inst::quickMatchMgr;
    return quickMatch && quickMatch->isSecondGame;
}

void Newcomer::LendHands(const Match::DataManager& match) {
    using enum Match::PlayModuleType;
    const bool isByHand = match.moduleType == SinglePlay || match.moduleType == SingleTutorial;
    const bool isOwnMatch = hasSignedIn() || match.gameSubMode == Match::GameSubMode::Tutorial_Login;
    if (!GameSetting::IsFirstExec || !isByHand || !isOwnMatch) return;
    // Written before isOne is asked, so an experienced user's first match by hand also clears
    // FirstStart, though the options below stay as they were for him.
    GameSetting::UpdateSetting(SettingType::FirstStart, false);
    if (!isOne()) return;
    GameSetting::UpdateSetting(SettingType::PlayOptionAutoDefense, true);
    GameSetting::UpdateSetting(SettingType::PlayOptionAutoRunning, true);
    if (match.gameSubMode != Match::GameSubMode::MyClub_Season)  // of which he has just said what he plays
        GameSetting::UpdateSetting(SettingType::SeasonActionType, +Match::PlayStyle::Attack);
}
