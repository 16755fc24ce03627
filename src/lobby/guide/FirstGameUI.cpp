/*
 * Offers a new account its first game and remembers the answer. Both buttons go through Answer,
 * which records the account and hides the panel; one then loads a match against the computer, the
 * other runs onLookAround. Play is static, so it can also start a game without the panel.
 */
#include "lobby/guide/FirstGameUI.h"

#include "account/UserInfo.h"
#include "facts/club/MyClubManager.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "foundation/scenes/SceneType.h"
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/app/AppScene.h"

COMPONENT(FirstGameUI)

static int answered = 0;  // the account that did so last

// Only the last account to answer is kept, and only while the program runs. After a change to
// another new account it is due again.
bool FirstGameUI::isDue() { return UserInfo::Inst().isCreate && answered != UserInfo::Inst().accountID(); }

bool FirstGameUI::isAhead() {
    // Any result counts as played: 0 wins, 1 draw and 0 losses add up to 1. One such record, or
    // one game in the season's totals, is enough to make isAhead false.
    auto hasPlayed = [](auto& games) { return games.win + games.draw + games.lose > 0; };
    auto& season = DataCenter::Inst::myClubMgr->briefSeasonInfo;
    return std::ranges::none_of(DataCenter::QuickMatchManagerX::Get().recordInfo.record, hasPlayed) &&
           season.totalWin + season.totalDraw + season.totalLose == 0;
}

void FirstGameUI::Play() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    auto& quickMatch = DataCenter::QuickMatchManagerX::Get();
    // Both flags are set before the load, so they are in place when the new scene starts.
    quickMatch.isFirstGame = isAhead();
    quickMatch.startsAtOnce = true;
    AppScene::Load(SceneType::QuickMatchSceneX, +QuickMatchSubSceneX::Type::vsCom, true);
}

void FirstGameUI::Answer() {
    answered = UserInfo::Inst().accountID();
    SetActive(false);
}

void FirstGameUI::OnClickPlay() {
    Answer();
    Play();
}

void FirstGameUI::OnClickLookAround() {
    Answer();
    AppSound::PlayUISound(UIEffectSound::Cancel);
    onLookAround.Take()();
}

bool FirstGameUI::Shuts() {
    // Shutting the panel from outside counts as looking around, so whatever waits on onLookAround
    // still gets its turn.
    OnClickLookAround();
    return true;
}
