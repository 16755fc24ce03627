/*
 * Tells the player how a post-season series of the club has ended, in a reward box. Both public
 * functions go through DecidedSeries, so a series counts only once it is found for the user and
 * has ended. CelebrateSeries then sorts the two sides into own and opponent, writes title, score
 * and outlook from them, and hands the box the callback.
 */
#include "club/season/finale/SeriesCeremony.h"

#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "texts/SeasonHub.h"
#include "ui/reward/RewardEffectBoxUI.h"

using namespace MyClub::Season;
using Manage::Utility::GetString, Manage::Utility::GetStringFormat;
using MyClub::Utility::GetSeriesName, MyClub::Utility::scheduleMgr;

namespace {
using Side = PostSeasonSchedule::TEAM;

// Null both when the user has no series in that stage and when it is still being played.
const PostSeasonSchedule* DecidedSeries(SeriesType stage) {
    auto series = scheduleMgr().postSeason.FindScheduleByUserMatch(stage);
    return series && series->isSeriesEnding() ? series : nullptr;
}

// Returns a reference into the series itself, which CelebrateSeries relies on when it compares
// addresses.
const Side& Opponent(const PostSeasonSchedule& series) {
    return series.firstTeam.isUserTeam ? series.secondTeam : series.firstTeam;
}

std::string NameOf(const Side& side) { return Manage::Utility::GetTeamName(side.teamID, false, false); }

// Whoever has lost sees the others play. A winner's next opponent may still have to be found.
std::string WhatComesNext(const PostSeasonSchedule& series) {
    // winTeam() is dereferenced unchecked, so only a decided series may be passed in.
    if (!series.winTeam()->isUserTeam) return GetString(Texts::othersPlayForTitle);
    // This is the stage the schedule is at now, not the one being celebrated. If it has not moved
    // on, the search finds the ended series again, and the next check leaves the text empty.
    const SeriesType stage = scheduleMgr().seriesType();
    auto next = scheduleMgr().postSeason.FindScheduleByUserMatch(stage);
    if (!next || next->isSeriesEnding() || !Opponent(*next).isValid()) return "";
    return GetStringFormat(Texts::nextSeriesAgainst, GetSeriesName(+stage), NameOf(Opponent(*next)));
}
}  // namespace

bool MyClub::Season::IsSeriesDecided(SeriesType stage) { return DecidedSeries(stage); }

// On an early false, onClose is dropped without being called, so the caller has to carry on by
// itself.
bool MyClub::Season::CelebrateSeries(SeriesType stage, Action<> onClose) {
    auto series = DecidedSeries(stage);
    if (!series || stage == SeriesType::PostSeason_S) return false;
    const Side &opponent = Opponent(*series),
               &own = &opponent == &series->firstTeam ? series->secondTeam : series->firstTeam;
    RewardEffectBoxUI::SetInfo show;
    auto& told = show.seriesSetInfo;
    told.teamTID = own.teamID;
    told.isWon = series->winTeam() == &own;
    told.title = told.isWon ? GetStringFormat(Texts::seriesWon, GetSeriesName(+stage)) : GetString(Texts::seriesLost);
    told.desc = GetStringFormat(told.isWon ? Texts::beatInSeries : Texts::lostSeriesTo, NameOf(opponent));
    told.score = GetStringFormat(Texts::gamesWonInSeries, own.gamePoint(), opponent.gamePoint());
    told.next = WhatComesNext(*series);
    return bool(RewardEffectBoxUI::Open(show, std::move(onClose)));
}
