/*
 * Runs one side's time at bat in the derby and reckons whole duels for the computer. A DerbyTurn
 * only points at its side, which holds clock, focus and home runs and must outlive it. ReckonDuel
 * has ReckonTurn bat for away, then home, and repeats while they are level. Times, focus costs and
 * hit chances come from the define table.
 */
#include "facts/season/events/DerbyTurn.h"

#include "facts/season/events/HRDerby.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"

namespace Match {
namespace {
using Rule = SeasonHomerunDefine;

float RuleOf(Rule rule) { return float(SeasonHomerunDefineTBL::GetData(rule)); }

// The rows of power go down by ten from 100, and the last is for 20 and less.
float FocusOfPower(int power) {
    // Power 85 gives 15 / 10 = 1, the second row. The clamp keeps power above 100 or below 0
    // inside the rows, which must be consecutive in the enum.
    const int band = std::clamp((100 - power) / 10, 0, +Rule::Focus_Stat_20_0 - +Rule::Focus_Stat_100_91);
    return RuleOf(Rule(+Rule::Focus_Stat_100_91 + band));
}

// Few fly much farther than they must.
float ReckonDistance(Random& chance) {
    constexpr float shortest = 108, spread = 38;
    const float share = chance.Value();
    // Squaring pulls the middle down: a share of 0.5 gives 108 + 38 * 0.25 = 117.5, not 127.
    return shortest + spread * share * share;
}
}  // namespace

DerbyTurn::DerbyTurn(HRDerbyPlayerEx& side, bool isReplay) : side(&side), isReplay(isReplay) {
    // Refills clock and focus only. Home runs stay, so a replay adds to a level score.
    side.SetPlaying(RuleOf(isReplay ? Rule::PlayTime_Rematch : Rule::PlayTime), RuleOf(Rule::Focus_Max));
}

bool DerbyTurn::isOver() const { return side->remainTime <= 0; }
void DerbyTurn::Pass(float seconds) { side->remainTime = std::max(0.0f, side->remainTime - seconds); }

float DerbyTurn::Power() const {
    constexpr float least = 0.7f;
    const float full = RuleOf(Rule::Focus_Max);
    // Half the focus leaves 0.7 + 0.3 * 0.5 = 0.85. A maximum of 0 would divide by zero, so it
    // means full power.
    return full > 0 ? least + (1 - least) * side->concentrate / full : 1;
}

void DerbyTurn::Swing() { side->concentrate = std::max(0.0f, side->concentrate - RuleOf(Rule::Focus_Swing)); }

void DerbyTurn::LetGo() {
    const float restored =
        RuleOf(Rule::Focus_Looking) + FocusOfPower(side->player->player->GetStat(PlayerStat::B_Power));
    side->concentrate = std::min(RuleOf(Rule::Focus_Max), side->concentrate + restored);
}

bool DerbyTurn::HomeRun(float distance) {
    side->AddHomerun(1, distance, 0, 1);
    if (distance < RuleOf(Rule::BonusTime_Distance)) return false;
    side->remainTime += RuleOf(Rule::BonusTime);
    return true;
}

// He takes a breath whenever half of his focus is gone.
void DerbyTurn::Reckon(Random& chance) {
    const float tired = RuleOf(Rule::Focus_Max) / 2;
    const float hitChance = RuleOf(isReplay ? Rule::AI_HitChance_Rematch : Rule::AI_HitChance) / 100;
    // The step runs after continue too, so a breath costs as much time as a swing.
    for (; !isOver(); Pass(secondsAPitch)) {
        if (side->concentrate < tired) {
            LetGo();
            continue;
        }
        Swing();
        if (chance.Chance(hitChance)) HomeRun(ReckonDistance(chance));
    }
}

void ReckonTurn(const HRDerby& derby, const HRDerbyRound& duel, HRDerbyPlayerEx& side, int replay) {
    // Naming round, entrant and replay gives each turn its own draws, whatever order the duels are
    // reckoned in.
    Random chance(derby.seed, Format("derby {0}, entrant {1}, replay {2}", duel.noRound, side.number(), replay));
    DerbyTurn(side, replay > 0).Reckon(chance);
    side.SetSimul(side.totalCount, side.maxDistance);
}

void ReckonDuel(const HRDerby& derby, HRDerbyRound& duel) {
    if (!duel.isValid()) return;
    constexpr int mostReplays = 100;  // nobody would ever win by a table in which nobody hits
    // The first turn is played even if the duel isn't level yet. After 100 replays it may still be
    // a draw.
    for (int replay = 0; replay == 0 || (duel.isDraw() && replay <= mostReplays); ++replay) {
        ReckonTurn(derby, duel, *duel.awayPlayer, replay);
        ReckonTurn(derby, duel, *duel.homePlayer, replay);
    }
}
}  // namespace Match
