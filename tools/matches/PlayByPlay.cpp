#include "tools/matches/PlayByPlay.h"

#include "match/data/Player.h"
#include "runtime/base/Format.h"

namespace Match::PlayByPlay {
namespace {
std::string_view Words(GameSituationType type) {
    constexpr std::string_view words[] = {"single",      "double",           "triple",          "home run",
                                          "walk",        "hit by the pitch", "sacrifice fly",   "sacrifice bunt",
                                          "error",       "stolen base",      "caught stealing", "out on the bases",
                                          "picked off",  "strikeout",        "ground out",      "fly out",
                                          "double play", "triple play",      "comes in",        "goes out",
                                          "wild pitch",  "safe on error"};
    static_assert(std::size(words) == +GameSituationType::Max);
    return words[+type];
}

std::string Outcome(const Turn& turn) {
    std::string text;
    for (GameSituationType type : turn.situations) text += (text.empty() ? "" : ", ") + std::string(Words(type));
    if (!text.empty()) return text;
    switch (turn.result) {
        case HitResult::Strike: return turn.isSwing ? "swings and misses" : "called strike";
        case HitResult::Ball: return "ball";
        case HitResult::Foul: return "foul";
        default: return "no pitch";
    }
}

std::string Running(const Turn& turn) {
    constexpr std::string_view bases[] = {"batter", "first", "second", "third", "home"};
    std::string text;
    for (int from = 3; from >= 0; --from) {
        const Turn::Runner& runner = turn.runners[from];
        if (!runner.player || (from == 0 && runner.isOut)) continue;
        text += text.empty() ? " " : ", ";
        text += runner.isOut          ? Format("{0} out", bases[from])
                : runner.base == from ? Format("{0} stays", bases[from])
                                      : Format("{0} to {1}", bases[from], bases[runner.base]);
    }
    return text.empty() ? text : text + ".";
}
}  // namespace

std::string Position(E_PLAYER_POSITION role) { return NameOf(role).substr(std::size("ePP")); }

std::string Tell(const Turn& turn) {
    std::string text = Format("{0,3} {1}: {2}.", turn.number, turn.batter->name(), Outcome(turn));
    if (turn.ball)
        text += Format(" {0:F0} km/h, {1:F0} up, {2:F0} across, {3:F0} m.", turn.ball->kmh, turn.ball->up,
                       turn.ball->side, turn.carry);
    for (auto& holder : turn.holders)
        text += Format(" {0} {1:F1} s{2}", Position(holder.role), holder.time,
                       &holder == &turn.holders.back() ? "." : " >");
    text += Running(turn);
    if (turn.runs) text += Format(" {0} in.", turn.runs);
    if (turn.outs > turn.outsBefore) text += Format(" {0} out.", turn.outs);
    return text;
}

std::string_view Booked(const Turn& turn) {
    if (turn.Has(GameSituationType::HR)) return "homerun";
    if (turn.Has(GameSituationType::HIT_3B)) return "triple";
    if (turn.Has(GameSituationType::HIT_2B)) return "double";
    if (turn.Has(GameSituationType::HIT)) return "single";
    return turn.result == HitResult::Foul ? "foul" : "out";
}
}  // namespace Match::PlayByPlay
