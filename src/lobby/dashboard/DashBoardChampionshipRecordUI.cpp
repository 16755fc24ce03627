#include "lobby/dashboard/DashBoardChampionshipRecordUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "texts/DashBoard.h"
#include "ui/UIUtil.h"

RECORD(DashBoardChampionshipRecordUI::Stop)
COMPONENT(DashBoardChampionshipRecordUI)

using Championship::ChampState;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

void DashBoardChampionshipRecordUI::Apply(const ChampionShipInfo& info) {
    UIUtil::SetText(label_Date, DateText(info));
    UIUtil::SetText(label_ChampionshipTitle, info.champName);
    UIUtil::SetText(label_PreliminaryRank, PreliminaryText(info));
    UIUtil::SetText(label_Result, ResultText(info));
    ShowWay(info);
}

void DashBoardChampionshipRecordUI::ShowWay(const ChampionShipInfo& info) {
    auto entry = ChampionshipEntryOptionTBL::GetData(info.entryTID);
    const int rounds = entry ? entry->maxRound : 0, title = rounds + 1;
    for (int stop = 0; auto& each : way) {
        const bool isThere = stop > 0 || !info.isPreliminarySkipped;
        UIUtil::SetActive(each.place, rounds > 0 && isThere && stop <= title);
        UIUtil::SetActive(each.reached, stop <= info.tournamentRound);
        UIUtil::SetText(each.label_Name,
                        stop == 0       ? GetString(Texts::wordTryouts)
                        : stop == title ? GetString(Texts::champion)
                                        : RoundText(Championship::Utility::GetCurrRoundof(stop, rounds), rounds));
        ++stop;
    }
}

std::string DashBoardChampionshipRecordUI::DateText(const ChampionShipInfo& info) {
    auto day = [](const DateTime& time) {
        return Format("{0:00}.{1}.{2}", time.year() % 100, time.month(), time.day());
    };
    return Format("{0} ~ {1}", day(info.champStartDate),
                  info.isEnd() ? day(info.champEndDate) : GetString(Texts::isUnderWay));
}

std::string DashBoardChampionshipRecordUI::PreliminaryText(const ChampionShipInfo& info) {
    if (info.isPreliminarySkipped)
        return GetStringFormat(Texts::preliminariesAndRank, "-", "", GetString(Texts::skipped));
    if (info.isPreliminary()) return GetStringFormat(Texts::preliminariesAndRank, "-", "", "");
    return GetStringFormat(Texts::preliminariesAndRank, info.preliminaryRank,
                           GetStringFormat(Texts::ofAll, info.joinUserCount), "");
}

std::string DashBoardChampionshipRecordUI::ResultText(const ChampionShipInfo& info) {
    constexpr int lamp = 5, plain = 99;
    return Format("<colorid=#{2}>{0} :</colorid> {1}", GetString(info.isEnd() ? Texts::cupResult : Texts::cupNow),
                  StateText(info), info.isPreliminary() ? plain : lamp);
}

std::string DashBoardChampionshipRecordUI::StateText(const ChampionShipInfo& info) {
    if (info.isPreliminary()) return Championship::Utility::GetChampionshipState(info.champState);
    if (info.tournamentRound == 0) return GetString(Texts::outInPreliminaries);
    auto entry = ChampionshipEntryOptionTBL::GetData(info.entryTID);
    if (!entry) return "";
    int roundOf = Championship::Utility::GetCurrRoundof(info.tournamentRound, entry->maxRound);
    if (roundOf < 2) return GetString(Texts::champion);
    if (roundOf == 2 && info.isEnd()) return GetString(Texts::secondPlace);
    int reached = info.isPlaying()                     ? Texts::playsInRound
                  : info.isNextRound() || roundOf == 2 ? Texts::throughToRound
                                                       : Texts::outInRound;
    return GetStringFormat(reached, RoundText(roundOf, entry->maxRound));
}

std::string DashBoardChampionshipRecordUI::RoundText(int roundOf, int rounds) {
    constexpr int smallestDivided = 32;
    if (roundOf == 2) return GetString(Texts::wordFinal);
    return Championship::Utility::GetRoundName(roundOf, Championship::Utility::GetRoundOf(rounds) >= smallestDivided);
}
