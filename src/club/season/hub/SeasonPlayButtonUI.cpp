#include "club/season/hub/SeasonPlayButtonUI.h"

#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/season/SeasonMatch.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"

COMPONENT(SeasonPlayButtonUI)

using MyClub::Utility::scheduleMgr;

void SeasonPlayButtonUI::Apply() {
    const auto& standing = scheduleMgr().scheduleInfo;
    UIUtil::SetText(text_StartButton, standing.isMatchWaiting() ? Texts::playSeasonGame : Texts::resumeGame);
    if (standing.isMatchPlaying()) Net::GProtocol::AskForOpenGame(Bind(this, &SeasonPlayButtonUI::ShowOpenGame));
}

void SeasonPlayButtonUI::ShowOpenGame(const Net::GProtocol::OpenGame& game) {
    if (!scheduleMgr().scheduleInfo.isMatchPlaying()) return;
    const int standing = game.isOver     ? Texts::seeResultOfGame
                         : game.isBottom ? Texts::resumeInBottom
                                         : Texts::resumeInTop;
    UIUtil::SetText(text_StartButton, standing, game.awayRuns, game.homeRuns, game.inning);
}

void SeasonPlayButtonUI::OnClickStart() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onMatchStart();
}
