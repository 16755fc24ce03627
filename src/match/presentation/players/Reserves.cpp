/*
 * Fills the dugouts with men who are not in play and lets them wait or cheer. In each frame a side
 * first takes in the score, then either seats one more man or shows and poses those it has. A man
 * keeps his place for as long as the park stands; if he comes into play he is only hidden.
 */
#include "match/presentation/players/Reserves.h"

#include "cards/PlayerBase.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/players/ResourceCaching.h"
#include "match/stadium/StadiumManager.h"
#include "presentation/park/Ballpark.h"
#include "runtime/body/MotionClip.h"
#include "runtime/body/Rig.h"
#include "runtime/device/Device.h"
#include "runtime/world/World.h"

namespace {
// In play is whoever fields or stands in the batting order; entries of batters beyond the order do
// not count.
bool Plays(const Match::Team& team, const Match::Player& player) {
    return std::ranges::count(team.defender, &player) ||
           std::ranges::count(std::span(team.batters).first(Match::battingOrderCount), &player);
}
}  // namespace

void Reserves::Reserve::Pose(float seconds, bool isGlad) {
    constexpr float getsUp = 0.7f;
    time += seconds;
    // Rises to 1 within 0.7 seconds of joy and sinks as slowly, so a cheer that breaks off halfway
    // goes back from there.
    risen = glm::clamp(risen + (isGlad ? seconds : -seconds) / getsUp, 0.0f, 1.0f);
    ::Pose pose;
    waiting->Sample(time, pose);
    if (risen > 0) {
        ::Pose glad;
        cheering->Sample(time, glad);
        pose.MixIn(glad, glm::smoothstep(0.0f, 1.0f, risen));
    }
    model.rig->Apply(pose);
}

void Reserves::Side::Rejoice(int newScore, bool hasHomered, float seconds) {
    constexpr float lasts = 6;
    // The exchange gives back the old score while it stores the new one, so a run counts in one
    // frame only.
    const bool hasScored = std::exchange(score, newScore) < newScore;
    // A home run holds the joy at its full six seconds for as long as it is the result; then it
    // runs down.
    joy = hasScored || hasHomered ? lasts : std::max(joy - seconds, 0.0f);
}

// One in each frame, so that nothing waits for them.
bool Reserves::Side::Bring(const Match::Team& team, const SceneObject& dugout) {
    if (men.size() == dugout.childCount()) return false;
    // The first in the team's order who neither plays nor has a place already, known by his card.
    const auto next = std::ranges::find_if(team.players, [&](auto& player) {
        return !Plays(team, *player) && !std::ranges::count(men, player->cardTID(), &Reserve::cardTID);
    });
    if (next == team.players.end()) return false;
    const Match::Player& player = **next;
    const size_t index = men.size();
    SceneObject& place = dugout.child(index);
    // Of each three places the middle one differs: 1, 4 and 7 do not lean.
    const bool isAtRail = place.name == Ballpark::atRail, leans = index % 3 != 1;
    const std::string_view waits = isAtRail ? (leans ? "leans-on-rail" : "holds-rail")
                                   : leans  ? "sits-forward"
                                            : "sits-back";
    constexpr float apart = 1.37f;  // seconds
    constexpr size_t jumps = 3;     // one of so many, where the roof is high enough
    // Each man starts 1.37 seconds further into his motion than the one before, so that neighbours
    // with the same clip do not move as one.
    Reserve& man = men.emplace_back(
        Reserve{.cardTID = player.cardTID(),
                .waiting = ResourceCaching::FindMotion(waits),
                .cheering = ResourceCaching::FindMotion(!isAtRail && index % jumps == 0 ? "celebrate" : "applaud"),
                .time = apart * float(index)});
    man.model.Setting(&place, player.uniqueId(), man.cardTID, player.uniformTID, false, Engine::ePP_P);
    // Has to follow Setting, which dresses him as a pitcher and so puts a glove on him.
    man.model.parts.BothHandEquip(false);
    man.model.rig->castsShadow = false;
    man.model.rig->object().layer = dugout.layer;
    return true;
}

// A computer without a graphics card has enough to draw with every second of them.
void Reserves::Side::Show(const Match::Team& team, bool isSeen, float seconds) {
    const size_t every = Device::QualityLevel() > 0 ? 1 : 2;
    for (size_t i = 0; i < men.size(); ++i) {
        Reserve& man = men[i];
        // Without a player he is hidden below, be it that the dugout is out of sight or that his
        // turn is left out.
        const Match::Player* player = isSeen && i % every == 0 ? team.FindPlayer(man.cardTID) : nullptr;
        man.model.rig->object().SetActive(player && !Plays(team, *player));
        // A hidden man is not posed, and his time stands still until he is seen again.
        if (man.model.rig->isShown()) man.Pose(seconds, joy > 0);
    }
}

void Reserves::Draw(float seconds) {
    constexpr float reach = 9;  // metres, from the middle of a dugout
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const Match::GameManager& match = *Match::Instance::gameMgr;
    for (bool isHome : {false, true}) {
        Side& side = sides[isHome];
        const Match::Team& team = isHome ? *match.homeTeam : *match.awayTeam;
        const bool hasHomered = game.hitResult() == Match::HitResult::Homerun && &team == &match.attackTeam();
        // Comes before the checks of the dugout, so that the score is followed even where there is
        // none to fill.
        side.Rejoice(isHome ? game.homeScore() : game.awayScore(), hasHomered, seconds);
        const auto dugout = match.stadiumMgr->DugoutOf(isHome);
        if (!dugout || !dugout->childCount()) continue;
        // The bodies went with the old scene. One lost rig is taken as the sign for all, and the
        // places are filled again from the first.
        if (!side.men.empty() && !side.men.front().model.rig) side.men.clear();  // another park
        // While a man is brought, the others of his side are not posed in that frame: ten free
        // places take ten frames.
        if (side.Bring(team, *dugout)) continue;
        const Vec3 middle = dugout->child(dugout->childCount() / 2).WorldPosition();
        side.Show(team, World::Sees(middle, reach, 1u << dugout->layer), seconds);
    }
}
