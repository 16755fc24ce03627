// A match against a ranker. The game plays it and reports it turn by turn.
#include "service/account/Wallet.h"
#include "service/challenge/Contest.h"
#include "service/challenge/Results.h"
#include "service/challenge/Tries.h"
#include "service/matches/KeptMatches.h"
#include "service/matches/Possible.h"
#include "service/server/Handler.h"

namespace Service::Challenge {
namespace {
using Matches::Beginnings;

template <class Change>
void Amend(Session& player, Change change) {
    auto open = OpenMatch::Require(player);
    change(open.match);
    open.Save(player);
}

const Handler start([](Session& player, const Net::R_RANKBREAKER_START& asked, Net::A_RANKBREAKER_START& answer) {
    const Season season = Now(player);
    CloseDays(player);
    const auto ranker = FindRanker(player, asked.rankerUID);
    if (!ranker || ranker->season != season.number) return E_CHALLENGE_NOT_OPEN_CONTENT_THIS_WEEK;
    if (ranker->account == player.account) return E_CHALLENGE_REQUEST_DATA_ISINVALID;  // it's his own day
    if (OpenMatch::Find(player)) return E_HIGHLIGHT_EXISTS_MATCH;
    const auto open = OpenMatch::Begin(player, *ranker);
    answer = SpendTry(player, asked.ticketUID);
    open.Save(player);
    player.server.The<Beginnings>().Note(player.account, Beginnings::Mode::Challenge);
    player.Send(open.match);
    return S_SUCCESS;
});

const Handler takeUp([](Session& player, const Net::R_RANKBREAKER_CONTINUE& asked, Net::A_RANKBREAKER_CONTINUE&) {
    auto open = OpenMatch::Require(player);
    if (open.rankerUID != asked.rankerUID) return E_HIGHLIGHT_NOT_EXISTS_MATCH;
    open.match.isContinue = true;
    player.Send(open.match);
    return S_SUCCESS;
});

const Handler giveUp([](Session& player, const Net::R_RANKBREAKER_CLEAR&, Net::A_RANKBREAKER_CLEAR&) {
    if (const auto open = OpenMatch::Find(player)) GiveUp(player, *open);
    return S_SUCCESS;
});

const Handler endTurn([](Session& player, const Net::N_RANKBREAKER_MATCH_TURNEND& told) {
    Amend(player, [&](auto& match) { KeptMatches::EndTurn(match, match.userSide, told); });
});
const Handler changePlayers([](Session& player, const Net::R_RANKBREAKER_MATCH_PLAYER_CHANGE& asked,
                               Net::A_RANKBREAKER_MATCH_PLAYER_CHANGE& answer) {
    Amend(player, [&](auto& match) { KeptMatches::ChangePlayers(match, asked); });
    answer = {asked};
    return S_SUCCESS;
});
const Handler changeSides([](Session& player, const Net::R_RANKBREAKER_MATCH_INNING_CHANGE& asked,
                             Net::A_RANKBREAKER_MATCH_INNING_CHANGE& answer) {
    Amend(player, [&](auto& match) { KeptMatches::ChangeSides(match, asked); });
    answer = {asked};
    return S_SUCCESS;
});

void PayGold(Session& player, Net::A_RANKBREAKER_END& answer) {
    Wallet::Add(player, MoneyType::Gold, answer.basicSum + answer.bonusSum);
    for (auto& money : Wallet::All(player))
        if (money.moneyType == +MoneyType::Gold) {
            answer.moneySubType = money.subType;
            answer.money = money.value;
        }
}

// The match that is over is the one that was reported.
const Handler endMatch([](Session& player, const Net::R_RANKBREAKER_END&, Net::A_RANKBREAKER_END& answer) {
    const auto open = OpenMatch::Require(player);
    if (!open.isOver()) return E_CHALLENGE_REQUEST_DATA_ISINVALID;
    answer = Book(player, open);
    PayGold(player, answer);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Challenge
