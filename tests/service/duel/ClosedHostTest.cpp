/*
 * Goes through what two players can do after the host of their match has closed and started again,
 * and checks that what each is told agrees with what is booked and paid. A table gives the deeds
 * in order and the fate of each side; Do carries them out on a NextRun, a copy of the match taken
 * up by a new server run, and a Survivor reads the outcome for one side. What he is told must be
 * read before his records and his experience are compared with it.
 */
#include "tests/service/duel/ScriptedDuel.h"

using Service::Duel::BothSides, Service::Duel::Other, Service::Duel::Side, Service::Duel::away, Service::Duel::home;

namespace {
// One of two players in a match whose host has closed his game, and has started it again.
struct Survivor {
    // What he reads of it: that he has lost (-1) or won (1), or a draw; nothing when it doesn't count.
    using Outcome = std::optional<int>;

    void GoBack() { match.GoBack(player, side); }
    void GiveUp() {  // in the match, or in the lobby
        player.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
        // Rounds in which no time passes, so that his message is dealt with before he drops out.
        for (int i = 0; i < 20; ++i) match.server.Serve(0);
        match.DropOut(player, side);
        match.Pass(1);
    }

    // Whoever has a game in this run reads the outcome from it; for anybody else it has to come
    // from the lobby.
    Outcome Hears() { return match.games[side] ? AtItsEnd() : InLobby(); }
    Outcome AtItsEnd() const {
        const ScriptedGame& game = *match.games[side];
        if (!game.result) return {};
        // Giving up decides before the score does: who has left loses even if he was ahead.
        if (game.haveForfeited[side]) return -1;
        if (game.haveForfeited[Other(side)]) return 1;
        int lead = 0;
        // The runs of his own halves count for him, the others against him: 5 to 3 gives a lead of
        // 2, which the clamp makes a 1.
        for (auto& half : game.result->scores) lead += half.inningType == side ? half.runs : -half.runs;
        return std::clamp(lead, -1, 1);
    }
    Outcome InLobby() {
        using Told = ScriptedDuel::Told;
        while (player.game.Take()) {
        }  // his records, as it was booked
        match.ComeToLobby(player);
        if (match.news.empty()) return -1;  // he has given it up, and knows
        if (match.news[0] == Told::BrokenOff) return {};
        // Told that it has ended, he finds the outcome in his records; any other news left at this
        // point means that he has lost.
        return match.news[0] == Told::Ended ? InRecords() : -1;
    }
    Outcome InRecords() const {
        const auto games = match.store.Rows<int, bool, bool>(
            "SELECT ownScore - otherScore, hasLeft, isWalkover FROM quickMatchGame WHERE account = ?", player.account);
        // More than one row would mean that the same match had been booked twice.
        EXPECT_LE(games.size(), 1u);
        if (games.empty()) return {};
        const auto [lead, hasLeft, isWalkover] = games[0];
        // The same precedence as in AtItsEnd: having left outweighs a walkover, and a walkover
        // outweighs the score.
        return hasLeft ? -1 : isWalkover ? 1 : std::clamp(lead, -1, 1);
    }
    int exp() const { return *match.store.Value<int>("SELECT exp FROM account WHERE id = ?", player.account); }
    // As his results show it, once he has been there.
    int ExpPaid() {
        // He has to leave the match first, for the packet with his rewards is read from his lobby
        // connection.
        match.DropOut(player, side);
        const auto paid = match.Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(player.game);
        return paid && !paid->rewards.empty() ? paid->rewards[0].value : 0;
    }

    ScriptedDuel& match;
    const Side side;
    // Set from match and side, which therefore have to be declared before it.
    ScriptedDuel::Rival& player = side == home ? match.kim : match.lee;
};

// What they do then, and what becomes of the match for lee and for kim.
enum Deed { KimIsBack, LeeIsBack, TheyPlay, KimGivesUp, LeeGivesUp, ItClosesAgain, TenMinutesPass };
// The order counts: ExpectFate uses these values as indices into its array of outcomes.
enum Fate { Nothing, Wins, Loses, PlaysItOut };
struct AfterClosing {
    const char* what;
    std::vector<Deed> deeds;
    BothSides<Fate> fates;
};
// In each row the deeds happen from left to right, and the fates are lee's, then kim's. So when
// only kim comes back and plays alone, {Nothing, Wins} says that it doesn't count for lee but is a
// win for kim.
const AfterClosing afterClosing[] = {
    {"nobody comes back", {TenMinutesPass}, {Nothing, Nothing}},
    {"both come back", {KimIsBack, LeeIsBack}, {PlaysItOut, PlaysItOut}},
    {"one comes back, and plays alone", {KimIsBack}, {Nothing, Wins}},
    {"the other gives up in the lobby", {KimIsBack, LeeGivesUp}, {Loses, Wins}},
    {"he does so before", {LeeGivesUp, KimIsBack}, {Loses, Wins}},
    {"he does so after a while", {KimIsBack, TheyPlay, LeeGivesUp}, {Loses, Wins}},
    {"he does so, and nobody comes back", {LeeGivesUp, TenMinutesPass}, {Loses, Wins}},
    {"who is there gives up", {KimIsBack, KimGivesUp, LeeIsBack}, {Wins, Loses}},
    {"he does so after a while", {KimIsBack, TheyPlay, KimGivesUp, LeeIsBack}, {Wins, Loses}},
    {"he does so, and the other never comes back", {KimIsBack, TheyPlay, KimGivesUp, TenMinutesPass}, {Wins, Loses}},
    {"one of two who are back gives up", {KimIsBack, LeeIsBack, LeeGivesUp}, {Loses, Wins}},
    {"he does so after a while", {LeeIsBack, KimIsBack, TheyPlay, KimGivesUp}, {Wins, Loses}},
    {"both give up", {KimGivesUp, LeeGivesUp}, {Loses, Loses}},
    {"it closes again, after one has given up", {LeeGivesUp, ItClosesAgain, KimIsBack}, {Loses, Wins}},
    {"it closes again, and both come back",
     {KimIsBack, LeeIsBack, TheyPlay, ItClosesAgain, LeeIsBack, KimIsBack},
     {PlaysItOut, PlaysItOut}},
    {"it closes again, and nobody comes back",
     {KimIsBack, TheyPlay, ItClosesAgain, TenMinutesPass},
     {Nothing, Nothing}},
};

struct ClosedHostTest : ScriptedDuel {
    // 601 seconds are ten minutes and one second, just past the limit.
    static constexpr int someSteps = 30, patience = 601;

    static void Do(std::unique_ptr<NextRun>& run, Deed deed) {
        ScriptedDuel& match = **run;
        // Made anew for each deed, because they hold references into the current run, which
        // ItClosesAgain replaces.
        Survivor lee{match, away}, kim{match, home};
        switch (deed) {
            case KimIsBack: return kim.GoBack();
            case LeeIsBack: return lee.GoBack();
            case TheyPlay: return match.PlayOn(someSteps);
            case KimGivesUp: return kim.GiveUp();
            case LeeGivesUp: return lee.GiveUp();
            // The new run is made from the old match before the assignment destroys the old one.
            case ItClosesAgain: return void(run = std::make_unique<NextRun>(match));
            case TenMinutesPass: return match.Pass(patience);
        }
    }

    static void ExpectFate(Survivor one, Fate fate) {
        SCOPED_TRACE(one.player.login);
        // Noted before anything else, since ExpPaid makes him drop out.
        const bool isThere = one.match.games[one.side].has_value();
        const auto told = one.Hears();
        // For PlaysItOut the table can't know the winner, so the records supply the value, and the
        // check below that it isn't empty does the rest.
        const Survivor::Outcome fates[] = {{}, 1, -1, one.InRecords()};
        EXPECT_EQ(told, fates[fate]);
        EXPECT_EQ(told, one.InRecords());
        EXPECT_EQ(told.has_value(), fate != Nothing);
        EXPECT_EQ(isThere ? one.ExpPaid() : one.exp(), one.exp());
        // Experience goes to those who were there at the end, even if they lost, and to a winner
        // who wasn't. Who gave up and left, or whose match didn't count, has none.
        EXPECT_EQ(one.exp() > 0, isThere || told == 1);
    }
};
}  // namespace

TEST_F(ClosedHostTest, WhatBothAreToldIsBookedAndPaidOnce) {
    Begin(9);
    for (int packets : {25, 100}) {
        PlayUntilLeeHasHeard(packets);
        for (auto& [what, deeds, fates] : afterClosing) {
            SCOPED_TRACE(testing::Message() << what << ", at " << packets);
            // Every row starts from a run of its own, made from the same point of the match, so
            // the deeds of one row don't reach the next.
            auto run = std::make_unique<NextRun>(*this);
            for (Deed deed : deeds) Do(run, deed);
            (*run)->PlayOn();
            for (Side side : {away, home}) ExpectFate({**run, side}, fates[side]);
            EXPECT_EQ((*run)->store.Value<int>("SELECT count(*) FROM duel"), 0) << "it would be booked again";
        }
    }
}
