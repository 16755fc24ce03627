#include "service/championship/Guests.h"
#include "service/championship/MatchRoom.h"
#include "service/championship/Progress.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

// An operator tries a championship out without waiting for it. To everybody else these requests are refused.
namespace Service::Cups {
namespace {
using Wish = Net::R_CHAMP_TEST;

const Schema testers("cupTrials", {"CREATE TABLE championshipTester (account INTEGER PRIMARY KEY)"});

// As the game knows them.
constexpr auto isRecruitingNoMore = Net::ReturnCode(60003), isTooEmpty = Net::ReturnCode(60004),
               isNoTournament = Net::ReturnCode(60005);

Cup TriedBy(Session& seat) {
    if (!seat.store().Value<int>("SELECT 1 FROM championshipTester WHERE account = ?", seat.account))
        throw Refusal{E_UNKNOWN};
    auto cup = Cup::Of(seat.store(), seat.account);
    if (!cup) throw Refusal{E_CHAMP_IS_DESTROY};
    return *cup;
}

void Start(Cup& cup, Progress& progress) {
    if (cup.state != ChampState::Wait || cup.officialID) throw Refusal{isRecruitingNoMore};
    if (int(cup.members.size()) < cup.size()->entryMin) throw Refusal{isTooEmpty};
    progress.Start();
}

void DecideOwn(Session& seat, Cup& cup, Progress& progress, bool wins) {
    const int seed = cup.Require(seat.account).seed;
    Pairing* match = cup.bracket.OpenOf(seed);
    if (!match) throw Refusal{E_CHAMP_IS_END};
    BracketMatch::Close(seat.server, cup, *match);
    progress.Decide(*match, Forfeit((match->topSeedNo == seed) == wins));
    progress.GoOn();
}

// Also the matches that are being played.
void EndAll(Session& seat, Cup& cup, Progress& progress) {
    for (int rounds = cup.bracket.rounds; rounds > 0 && cup.state == ChampState::Tournament; --rounds) {
        for (Pairing* match : cup.bracket.OpenIn(cup.round)) BracketMatch::Close(seat.server, cup, *match);
        progress.EndRound();
    }
}

const Handler test([](Session& seat, const Net::R_CHAMP_TEST& asked, Net::A_CHAMP_TEST&) {
    Cup cup = TriedBy(seat);
    Progress progress(seat.server, cup, Day::UnixNow());
    if (asked.wish == Wish::start)
        Start(cup, progress);
    else if (cup.state != ChampState::Tournament)
        return isNoTournament;
    else if (asked.wish == Wish::advance)
        progress.EndRound();
    else if (asked.wish == Wish::win || asked.wish == Wish::lose)
        DecideOwn(seat, cup, progress, asked.wish == Wish::win);
    else if (asked.wish == Wish::endAll)
        EndAll(seat, cup, progress);
    cup.Save(seat.store());
    return S_SUCCESS;
});

const Handler fill([](Session& seat, const Net::N_CHAMP_TEST_FORCE_REGIST&) {
    Cup cup = TriedBy(seat);
    if (cup.state == ChampState::Wait) Guests::Add(seat.server, cup, Day::UnixNow());
});
}  // namespace
}  // namespace Service::Cups
