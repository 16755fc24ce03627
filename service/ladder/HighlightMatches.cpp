/*
 * Handles highlight matches from the search for a rival to the booking. findRival picks a club and
 * saves an open match, the handlers for turns and changes amend that saved match, and endMatch
 * holds the final report against it before anything is paid. All that lasts between requests is in
 * OpenMatches, so each step loads the match and those that change it save it again. A player has
 * one such match at a time: findRival refuses while one is open, and endMatch closes it.
 */
#include "cards/tables/TeamListTBL.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "runtime/base/Random.h"
#include "service/ladder/Entrant.h"
#include "service/ladder/History.h"
#include "service/ladder/OpenMatches.h"
#include "service/ladder/Rankings.h"
#include "service/ladder/Records.h"
#include "service/ladder/Results.h"
#include "service/matches/Possible.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

// The game plays a highlight match by itself and reports it; a player whose club it meets knows nothing of it, and his
// points stay.
namespace Service::Ladder {
namespace {
using Matches::Beginnings;

constexpr auto highlight = LadderType::Highlight;
constexpr int fairWeather = 1, afternoon = 1;

// The nine-inning rule gives a highlight match its first and last inning and goes into the time
// check at its end.
Row<PlayTypeSettingData> FullLength() { return PlayTypeSettingTBL::GetData(PlayRuleType::Inning9); }
Random& Lot() { return Random::Stream("ladder"); }

// Clubs with about as many points, but not the last ones again. A second try looks as far as it must.
std::vector<int> RivalsFor(Session& player, const Standing& own, const Season& season, bool isSecondTry) {
    constexpr int remembered = 3;
    // These are his latest games on this ladder in whatever season, so a rival from the end of the
    // last season is left out too.
    const auto last = History::LastOpponents(player, highlight, remembered);
    const Ranking all = RankingOf(player, highlight, LadderRankType::Point, season);
    const int everybody = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VersusGradePointMax);
    int range = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_HIGHLIGHT_MATCHING_Q_RANGE);
    // A first try looks once and may come back empty. A second one doubles the range until
    // somebody is in it or it has passed the highest points: from 50 with a highest of 1000 it
    // looks at 50, 100, 200, 400, 800 and 1600. The range must start above zero, as doubling zero
    // would get nowhere.
    for (;; range *= 2) {
        std::vector<int> rivals;
        for (auto [account, points] : all)
            if (account != player.account && std::abs(points - own.points) <= range &&
                !std::ranges::count(last, account))
                rivals.push_back(account);
        if (!rivals.empty() || !isSecondTry || range > everybody) return rivals;
    }
}

std::optional<Entrant> FindRival(Session& player, const Standing& own, const Season& season, bool isSecondTry) {
    auto accounts = RivalsFor(player, own, season, isSecondTry);
    // Shuffled, so that the order of the ranking doesn't decide whom he meets. Clubs are then
    // built one by one, and only until the first complete one.
    Lot().Shuffle(accounts);
    for (int account : accounts)
        if (Entrant rival = Entrant::Of(player, account, highlight, season); rival.isComplete()) return rival;
    // This can happen on a second try as well: the range stops growing as soon as it holds any
    // account, even if none of those has a full lineup.
    return {};
}

void SpendSkip(Session& player, const Net::R_VERSUS_HIGHLIGHT_Q_JOIN& asked, Net::A_VERSUS_HIGHLIGHT_Q_JOIN& match) {
    // Without a wish to skip, or without an item for it, the match goes on as an ordinary one and
    // nothing is used up.
    if (!asked.isSkip || asked.skipItemUID <= 0) return;
    auto item = ItemTBL::GetData(Items::Find(player, asked.skipItemUID).tid);
    // Checked before Items::Use, so that an item of another kind is refused and not spent.
    if (!item || item->itemEffectType != ItemEffectType::HighlightSkip) throw Refusal{E_ITEM_WRONG_USE};
    match.skipItemUID = asked.skipItemUID;
    match.skipItemCount = Items::Use(player, asked.skipItemUID, 1).count;
    match.isSkip = true;
}

Net::VERSUS_SEASON_RECORDS::Side SeasonOf(Session& player, int account, const Season& season) {
    const auto lines = Records::Of(player, account, highlight, season);
    return {Records::Told(lines, false), Records::Told(lines, true)};
}

// Turns the finished answer into the match that is saved, so both teams, the stadium and the skip
// must be in it already. Side 0 is away and 1 is home, and !userSide is the rival's.
OpenMatches::Kept BeforeFirstPitch(const Net::A_VERSUS_HIGHLIGHT_Q_JOIN& match, size_t userSide) {
    OpenMatches::Kept kept;
    kept.stadiumTID = match.stadiumTID;
    kept.weatherTID = fairWeather;
    kept.timeTID = afternoon;
    kept.isSkip = match.isSkip;
    kept.userSide = uint8_t(userSide);
    kept.user = match.teams[userSide];
    kept.opponent = match.teams[!userSide];
    kept.sides = match.sides;
    kept.seasonRecords = match.seasonRecords;
    KeptMatches::Begin(kept, {match.teams[0].starter, match.teams[1].starter}, FullLength()->startInning);
    return kept;
}

void TakeSide(Session& player, const Entrant& entrant, size_t side, const Season& season,
              Net::A_VERSUS_HIGHLIGHT_Q_JOIN& match) {
    // Copies only the VERSUS_TEAM part and leaves the further fields of the answer's team alone.
    static_cast<Net::VERSUS_TEAM&>(match.teams[side]) = entrant.team;
    entrant.TakeSide(side, match.sides);
    match.seasonRecords.sides[side] = SeasonOf(player, entrant.team.userID, season);
}

const Handler findRival([](Session& player, const Net::R_VERSUS_HIGHLIGHT_Q_JOIN& asked,
                           Net::A_VERSUS_HIGHLIGHT_Q_JOIN& answer) {
    const Season season = Now(player);
    const auto own = Find(player, player.account, highlight, season.number);
    if (!own) return E_VERSUS_IS_UNABLE;  // it isn't placed yet
    if (OpenMatches::Find(player, highlight)) return E_HIGHLIGHT_EXISTS_MATCH;
    const Entrant club = Entrant::Of(player, player.account, highlight, season);
    if (!club.isComplete()) return E_MYCLUB_NOT_EXISTS_LINEUP;
    // No rival is an answer of its own and not an error; nothing has been saved or spent by then.
    // A retryCount above zero makes it a second try, which looks further.
    const auto rival = FindRival(player, *own, season, asked.retryCount > 0);
    if (!rival) return S_VERSUS_HIGHLIGHT_MATCHING_FAIL;

    // The drawn bool serves as an index: false puts him away at 0, true at home at 1.
    const size_t userSide = Lot().Chance(0.5f);
    TakeSide(player, club, userSide, season, answer);
    TakeSide(player, *rival, !userSide, season, answer);
    // Index 1 is the home team, which both calls above must have had the chance to fill.
    answer.stadiumTID = TeamListTBL::GetData(answer.teams[1].teamTID)->teamGround;
    // The item is spent only after the checks that can turn the search down, so a failed search
    // costs nothing. It must still come before the save, since BeforeFirstPitch copies isSkip.
    SpendSkip(player, asked, answer);
    OpenMatches::Save(player, highlight, BeforeFirstPitch(answer, userSide));
    // CheckTime in endMatch asks about the same account and mode.
    player.server.The<Beginnings>().Note(player.account, Beginnings::Mode::Highlight);
    return S_SUCCESS;
});

const Handler takeUp([](Session& player, const Net::R_VERSUS_HIGHLIGHT_MATCH_CONTINUE&,
                        Net::A_VERSUS_HIGHLIGHT_MATCH_CONTINUE& answer) {
    answer = OpenMatches::Require(player, highlight);
    OpenMatches::Save(player, highlight, answer);
    return S_SUCCESS;
});

// Loads the open match, lets `change` work on the copy and saves it. If `change` throws, the save
// isn't reached and the stored match stays as it was.
template <class Change>
void Amend(Session& player, Change change) {
    auto match = OpenMatches::Require(player, highlight);
    change(match);
    OpenMatches::Save(player, highlight, match);
}

const Handler endTurn([](Session& player, const Net::N_VERSUS_HIGHLIGHT_INGAME_TURNEND& told) {
    // The side comes from the saved match and not from the report.
    Amend(player, [&](auto& match) { KeptMatches::EndTurn(match, match.userSide, told); });
});
const Handler skipTurns([](Session& player, const Net::N_VERSUS_HIGHLIGHT_INGAME_SKIPPED& told) {
    Amend(player, [&](auto& match) { KeptMatches::SkipTurns(match, match.userSide, told); });
});
const Handler holdLead([](Session& player, const Net::N_VERSUS_HIGHLIGHT_INGAME_HOLDCONDITION& told) {
    Amend(player, [&](auto& match) { KeptMatches::HoldLead(match, told); });
});
const Handler changePlayers([](Session& player, const Net::R_VERSUS_HIGHLIGHT_INGAME_PLAYER_CHANGE& asked,
                               Net::A_VERSUS_HIGHLIGHT_INGAME_PLAYER_CHANGE& answer) {
    // The answer repeats the request, but only once the change has been saved.
    Amend(player, [&](auto& match) { KeptMatches::ChangePlayers(match, asked); });
    answer = {asked};
    return S_SUCCESS;
});

// The club's own records, by design. Each must be of a card that was there, and is told once.
std::vector<Net::MATCH_RECORD> ByDesign(const std::vector<Net::MATCH_SEASON_RECORD>& told,
                                        const std::vector<Net::MATCH_PLAYER>& players) {
    std::vector<Net::MATCH_RECORD> records;
    for (auto& record : told) {
        // Reports name a card by its UID, while records are booked by design. If card 881 of the
        // lineup has cardTID 40, its values are booked under 40.
        auto card = std::ranges::find(players, record.cardUID, &Net::MATCH_PLAYER::cardUID);
        if (card == players.end()) throw Refusal{E_CARD_INVALID_CARDUID};
        records.push_back({card->cardTID, record.values});
    }
    return records;
}

// The match that is over is the one that was reported.
const Handler endMatch([](Session& player, const Net::R_VERSUS_HIGHLIGHT_MATCH_END& told,
                          Net::A_VERSUS_HIGHLIGHT_MATCH_END& answer) {
    const auto match = OpenMatches::Require(player, highlight);
    // The runs are counted from the saved turns, away first, and not taken from the report.
    const Net::BothSides<int> scores{KeptMatches::RunsOf(match, 0), KeptMatches::RunsOf(match, 1)};
    // Side, both scores and the end of the match must agree with what was saved. With 3 to 5
    // saved, a report of 3 to 4 is turned down and the match stays open.
    if (told.userSide != match.userSide || told.awayScore != scores[0] || told.homeScore != scores[1] ||
        !KeptMatches::IsOver(match, FullLength()->endInning))
        return E_HIGHLIGHT_EXISTS_MATCH;
    player.server.The<Beginnings>().CheckTime(player.account, Beginnings::Mode::Highlight, *FullLength(),
                                              scores[0] + scores[1]);
    const auto& players = match.sides.players[match.userSide];
    Results::Played played{.ladder = highlight,
                           .opponent = match.opponent,
                           .userSide = match.userSide,
                           .scores = scores,
                           .records = {ByDesign(told.batters, players), ByDesign(told.pitchers, players)},
                           .pattern = match.pattern};
    // Here the runs are ordered as his own and then the rival's: at home with scores {3, 5} they
    // go in as 5 and 3. They are weighed against the sums of the reported batting and pitching
    // records.
    if (!Matches::IsPossible({match.inning, scores[match.userSide], scores[!match.userSide],
                              Matches::SumOf(played.records.batters), Matches::SumOf(played.records.pitchers)}))
        return E_UNKNOWN;
    for (auto& card : players) played.lineup[card.cardTID] = card.cardUID;
    // Closed only after every check above, so a refused report leaves the match open, and before
    // the booking, so that the same match can't be booked again.
    OpenMatches::Close(player, highlight);
    auto booked = Results::Book(player, played);
    answer = {.players = booked.players,
              .accountExp = booked.accountExp,
              .ladderRank = booked.rank,
              .winPoint = booked.points,
              .masteryPercent = booked.masteryPercent,
              .rewards = booked.rewards,
              .wallet = booked.wallet};
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Ladder
