#include "club/season/boards/awards/LeagueSeasonAwardRacePageUI.h"

#include "cards/PlayerPosition.h"
#include "cards/utility/PlayerUtility.h"
#include "club/season/boards/awards/LeaderListUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"

COMPONENT(LeagueSeasonAwardRacePageUI)

namespace AwardRace = MyClub::Season::AwardRace;
using MyClub::Season::AwardPage;

void LeagueSeasonAwardRacePageUI::Apply(MyClub::Season::ScheduleManager& league, AwardPage state) {
    scheduleMgr = &league;
    curState = state;
    curPage = 0;
    rankUI->chosenLook = ColorUnit::State(+ColorUnit::State::Custom1 + +state);
    Refresh();
}

// Here the pitchers' glove comes before that of the designated hitters.
int LeagueSeasonAwardRacePageUI::BoardOf(int page) const {
    return curState == AwardPage::GoldenGloves && page <= +PlayerPosition::P ? +PlayerPosition::P - page : page;
}

void LeagueSeasonAwardRacePageUI::ShowName(const Ref<Text>& text, int page) const {
    bool isThere = page >= 0 && page < AwardRace::BoardCount(curState);
    UIUtil::SetActive(text, isThere);
    if (!isThere) return;
    UIUtil::SetText(text, Texts::titleOfBoard,
                    curState == AwardPage::GoldenGloves
                        ? Manage::Utility::GetPositionName(PlayerPosition(BoardOf(page)))
                        : AwardRace::BoardName(curState, page));
}

void LeagueSeasonAwardRacePageUI::Refresh() {
    ShowName(text_PrevTitle, curPage - 1);
    ShowName(text_CurrTitle, curPage);
    ShowName(text_NextTitle, curPage + 1);
    UIUtil::SetButtonEnabled(button_Prev, curPage > 0);
    UIUtil::SetButtonEnabled(button_Next, curPage + 1 < AwardRace::BoardCount(curState));
    rankUI->Apply(AwardRace::Leaders(*scheduleMgr, curState, BoardOf(curPage)),
                  curState == AwardPage::GoldenGloves ? Texts::pointsOfAward : Texts::wordRecord);
}

void LeagueSeasonAwardRacePageUI::OnClickStep(int step) {
    AppSound::PlayUISound(UIEffectSound::Select);
    curPage = std::clamp(curPage + step, 0, AwardRace::BoardCount(curState) - 1);
    Refresh();
}
