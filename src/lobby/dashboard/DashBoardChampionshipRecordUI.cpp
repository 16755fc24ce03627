#include "lobby/dashboard/DashBoardChampionshipRecordUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(DashBoardChampionshipRecordUI)

using Championship::ChampState;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

void DashBoardChampionshipRecordUI::Apply(const ChampionShipInfo& info) {
    UIUtil::SetText(label_Date, DateText(info));
    UIUtil::SetText(label_ChampionshipTitle, info.champName);
    UIUtil::SetText(label_PreliminaryRank, PreliminaryText(info));
    UIUtil::SetText(label_Result, ResultText(info));
}

std::string DashBoardChampionshipRecordUI::DateText(const ChampionShipInfo& info) {
    constexpr int inProgress = 929406;
    auto day = [](const DateTime& time) {
        return Format("{0:00}.{1}.{2}", time.year() % 100, time.month(), time.day());
    };
    return Format("{0} ~ {1}", day(info.champStartDate), info.isEnd() ? day(info.champEndDate) : GetString(inProgress));
}

std::string DashBoardChampionshipRecordUI::PreliminaryText(const ChampionShipInfo& info) {
    constexpr int preliminaries = 929412, ofAll = 929408, skipped = 929407;
    if (info.isPreliminarySkiped) return GetStringFormat(preliminaries, "-", "", GetString(skipped));
    if (info.isPreliminary()) return GetStringFormat(preliminaries, "-", "", "");
    return GetStringFormat(preliminaries, info.preliminaryRank, GetStringFormat(ofAll, info.joinUserCount), "");
}

std::string DashBoardChampionshipRecordUI::ResultText(const ChampionShipInfo& info) {
    constexpr int now = 929405, result = 929404;
    constexpr int lamp = 5, plain = 99;
    return Format("<colorid=#{2}>{0} :</colorid> {1}", GetString(info.isEnd() ? result : now), StateText(info),
                  info.isPreliminary() ? plain : lamp);
}

std::string DashBoardChampionshipRecordUI::StateText(const ChampionShipInfo& info) {
    constexpr int playing = 929413, out = 929414, final = 929415, next = 929416;
    constexpr int champion = 929417, second = 929418, outInPreliminaries = 929419;
    constexpr int smallestDivided = 32;
    if (info.isPreliminary()) return Championship::Utility::GetChampionshipState(info.champState);
    if (info.tournamentRound == 0) return GetString(outInPreliminaries);
    auto entry = ChampionshipEntryOptionTBL::GetData(info.entryTID);
    if (!entry) return "";
    int roundOf = Championship::Utility::GetCurrRoundof(info.tournamentRound, entry->maxRound);
    if (roundOf < 2) return GetString(champion);
    if (roundOf == 2 && info.isEnd()) return GetString(second);
    int reached = info.isPlaying() ? playing : info.isNextRound() || roundOf == 2 ? next : out;
    bool isDivision = Championship::Utility::GetRoundOf(entry->maxRound) >= smallestDivided;
    return GetStringFormat(reached,
                           roundOf == 2 ? GetString(final) : Championship::Utility::GetRoundName(roundOf, isDivision));
}
