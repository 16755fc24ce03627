#include "club/season/start/MyClubSeasonStartOkBoxUI.h"

#include "cards/tables/PlayerTBL.h"
#include "cards/utility/TeamUtility.h"
#include "club/season/start/SeasonLevelUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/league/LeagueNews.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonStartOkBoxUI)
POPUP(MyClubSeasonStartOkBoxUI, 108, Popup::Page, 920, UIResc(10025))

using MyClub::Season::LeagueNews, MyClub::Season::SeasonCalendar;

void MyClubSeasonStartOkBoxUI::Open(SetInfo info) {
    auto box = MainUI::Open<MyClubSeasonStartOkBoxUI>(UI::MyClubSeasonStartOkBoxUI);
    box->levelUI->Apply(info.selectLevel);
    auto level = SeasonSettingDifficultTBL::GetData(info.selectLevel);
    const bool hasRace = level && level->gameCount > 0;
    UIUtil::SetText(box->text_Length, hasRace ? Texts::nineInningsPayTheMost : Texts::gamesBeginInTheSixth);
    box->mSetInfo = std::move(info);
    box->ShowNews();
}

void MyClubSeasonStartOkBoxUI::ShowNews() {
    const int seasons = MyClub::Utility::seasonMgr().levelMgr.seasons();
    auto league = [this](int before) {
        return SeasonCalendar{SeasonSpecTBL::CalendarAfter(before), mSetInfo.selectLevel,
                              DataCenter::Inst::myClubMgr->teamTID};
    };
    const auto news = seasons ? LeagueNews::Between(league(seasons - 1), league(seasons)) : LeagueNews();
    const bool isNews = news.risen && news.arrived && news.missing;
    UIUtil::SetActive(text_News, isNews);
    if (!isNews) return;
    auto name = [](auto& man) { return PlayerTBL::GetData(man->cardTID)->name; };
    auto club = [](auto& man) { return Manage::Utility::GetTeamName(man->teamTID, false, true); };
    UIUtil::SetText(text_News, Texts::newsOfLeague, name(news.risen), club(news.risen), name(news.arrived),
                    club(news.arrived), name(news.missing));
}

void MyClubSeasonStartOkBoxUI::Close() { MainUI::InactiveUI(UI::MyClubSeasonStartOkBoxUI); }

void MyClubSeasonStartOkBoxUI::OnClickSeasonStart() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    mSetInfo.onSeasonStart(mSetInfo.selectLevel);
    Close();
}

void MyClubSeasonStartOkBoxUI::OnClickCancelStart() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Close();
}
