/*
 * Builds a player's clothes and gear once and then decides by role and hand which of them are
 * seen. A position becomes a set of role bits, each kind of part belongs to one role, and a part
 * is shown when its bit is set and it fits his side. Bare hands, trousers and helmet are settled
 * after that, because they depend on what has just been shown. Much of this rests on the numeric
 * order of partsType, so a new kind has to be put in with care.
 */
#include "match/presentation/players/PlayerParts.h"

#include "match/presentation/players/PartsSource.h"
#include "match/presentation/players/ResourceBuilder.h"
#include "runtime/body/Rig.h"
#include "runtime/object/SceneObject.h"

namespace {
struct Hand {
    partsType bare;
    std::vector<partsType> gloves;
};

const std::array<Hand, 2>& BothHands() {
    using enum partsType;
    // Whatever covers a hand stands beside the bare hand that it replaces. c_glove is listed for
    // the left hand only.
    static const std::array<Hand, 2> hands{Hand{handL,
                                                {b_batter_gloveL, r_runnerGloveL, d_pitcher_gloveL, d_firstBase_gloveL,
                                                 d_infield_gloveL, d_outfield_gloveL, c_glove}},
                                           Hand{handR,
                                                {b_batter_gloveR, r_runnerGloveR, d_pitcher_gloveR, d_firstBase_gloveR,
                                                 d_infield_gloveR, d_outfield_gloveR}}};
    return hands;
}

bool IsFieldingGlove(partsType type) {
    // Holds only while the fielding gloves are numbered without a gap, from the pitcher's left to
    // the outfielder's right.
    return type >= partsType::d_pitcher_gloveL && type <= partsType::d_outfield_gloveR;
}

// A right-hander has bat, guards and glove on his left.
bool FitsSide(partsType type, bool isLeftHand) {
    using enum partsType;
    bool isSided =
        IsFieldingGlove(type) || type == b_batL || type == b_batR || (type >= b_elbowGuardL && type <= b_footGuardR);
    // Relies on the numbering: the sided kinds for the right have even values, those for the left
    // odd ones. A left-hander therefore gets the even ones and a right-hander the odd ones.
    bool isOnTheRight = +type % 2 == 0;
    return !isSided || isOnTheRight == isLeftHand;
}
}  // namespace

bool PlayerParts::PartsUnit::isActive() const { return gObj && gObj->Active(); }

void PlayerParts::PartsUnit::SetActive(bool value) const {
    if (gObj) gObj->SetActive(value);
}

uint32_t PlayerParts::MakePartsFlag(Position position) {
    using enum PartsRole;
    using enum Position;
    // The common bit is added to whatever is named. For a pitcher that gives bits 0, 4 and 5,
    // which is 49; for a batter bits 0, 1 and 2, which is 7.
    auto with = [](auto... roles) { return ((1u << +roles) | ... | (1u << +common)); };
    switch (position) {
        case ePP_NONE: return 0;
        case ePP_P: return with(defense, pitcher);
        // Without the defense bit, so a catcher does not get the fielders' cap.
        case ePP_C: return with(catcher);
        case ePP_1B: return with(defense, infielder_1B);
        case ePP_2B:
        case ePP_3B:
        case ePP_SS: return with(defense, infielder);
        case ePP_LF:
        case ePP_CF:
        case ePP_RF: return with(defense, outfielder);
        case ePP_BATTER: return with(offense, batter);
        case ePP_RUNNER_1B:
        case ePP_RUNNER_2B:
        case ePP_RUNNER_3B: return with(offense, runner);
        default: return with(defense);
    }
}

PlayerParts::PartsRole PlayerParts::TransPartsRole(partsType type) {
    using enum PartsRole;
    // Each row holds the last kind of its role, and the first row that is not below the type wins.
    // The rows must therefore stay in ascending order of partsType.
    constexpr std::pair<partsType, PartsRole> lastOfEach[] = {{partsType::handR, common},
                                                              {partsType::b_helmet, offense},
                                                              {partsType::b_batter_gloveR, batter},
                                                              {partsType::r_runnerGloveR, runner},
                                                              {partsType::d_cap, defense},
                                                              {partsType::d_pitcher_gloveR, pitcher},
                                                              {partsType::d_firstBase_gloveR, infielder_1B},
                                                              {partsType::d_infield_gloveR, infielder},
                                                              {partsType::d_outfield_gloveR, outfielder},
                                                              {partsType::c_glove, catcher}};
    for (auto [last, role] : lastOfEach)
        if (type <= last) return role;
    return none;
}

void PlayerParts::Initialize(const PartsSource& src, bool leftHand, Position playerRole, SceneObject& playerObject) {
    auto rig = playerObject.Get<Rig>();
    if (list.empty() && rig && src.isValid()) Build(*rig, src);
    SwitchPartsRole(playerRole, leftHand);
}

void PlayerParts::Build(Rig& target, const PartsSource& src) {
    auto build = [&](partsType type, int tid) {
        // An ID below 1 means that there is nothing to build; the unit then has no object.
        return PartsUnit{type, tid, tid < 1 ? nullptr : ResourceBuilder::BuildPartsItem(target, tid, src)};
    };
    for (const EnumInfo::Member& kind : InfoOf<partsType>().members) {
        auto type = partsType(kind.value);
        PartsUnit unit = build(type, src.GetPartsID(type));
        // Trousers and helmet get an entry even without an object, because Switch can only replace
        // an entry that is already in the list.
        if (unit.gObj || type == partsType::pants || type == partsType::b_helmet) list.push_back(unit);
    }
    for (pantsVar var : {pantsVar::off, pantsVar::left, pantsVar::right})
        pants[size_t(var)] = build(partsType::pants, src.GetPantsPartsID(var));
    for (helmetVar var : {helmetVar::left, helmetVar::right})
        helmets[size_t(var)] = build(partsType::b_helmet, src.GetHelmetPartsID(var));
    Switch(pants[0]);
    Switch(helmets[0]);
}

// Where a variant is missing he keeps what he has on.
void PlayerParts::Switch(const PartsUnit& variant) {
    auto holder = std::ranges::find(list, variant.type, &PartsUnit::type);
    // Also stops where the same item is already on, so that it is not hidden and shown for
    // nothing.
    if (!variant.gObj || holder == list.end() || holder->tID == variant.tID) return;
    // The variant takes over whether the old one was shown. A helmet changed while he fields thus
    // stays hidden.
    bool isShown = holder->isActive();
    holder->SetActive(false);
    *holder = variant;
    holder->SetActive(isShown);
}

void PlayerParts::SwitchPartsRole(Position role, bool isLeftHand) {
    uint32_t flag = MakePartsFlag(role);
    // Sets every unit anew, so whatever ActiveParts changed before is lost here.
    for (const PartsUnit& unit : list)
        unit.SetActive(flag >> +TransPartsRole(unit.type) & 1 && FitsSide(unit.type, isLeftHand));
    // Has to follow the loop above, since it asks which gloves are shown now. A right-handed
    // pitcher with his glove on the left loses the bare left hand and keeps the right one.
    for (const Hand& hand : BothHands())
        if (std::ranges::any_of(hand.gloves, [&](partsType glove) { return IsActive(glove); }))
            ActiveParts(hand.bare, false);
    // The trousers follow the foot guard that is shown; if both were, the right one would decide.
    pantsVar over = IsActive(partsType::b_footGuardR)   ? pantsVar::right
                    : IsActive(partsType::b_footGuardL) ? pantsVar::left
                                                        : pantsVar::off;
    Switch(pants[size_t(over)]);
    Switch(helmets[isLeftHand]);
}

void PlayerParts::ActiveParts(partsType type, bool active) {
    if (auto part = Find(type)) part->SetActive(active);
}

void PlayerParts::BatActive(bool isLeftHand) {
    ActiveParts(partsType::b_batR, isLeftHand);
    ActiveParts(partsType::b_batL, !isLeftHand);
}

void PlayerParts::SwitchBatter2Runner() {
    ActiveParts(partsType::b_batR, false);
    ActiveParts(partsType::b_batL, false);
}

void PlayerParts::BothHandEquip(bool isBatter) {
    using enum partsType;
    // Find also counts a glove that is hidden: a batter's bare hand gives way as soon as he owns
    // the batting glove for it, and stays if he has none.
    ActiveParts(handL, !isBatter || !Find(b_batter_gloveL));
    ActiveParts(handR, !isBatter || !Find(b_batter_gloveR));
    for (const PartsUnit& unit : list)
        if (IsFieldingGlove(unit.type) || (!isBatter && TransPartsRole(unit.type) == PartsRole::runner))
            unit.SetActive(false);
    SwitchBatter2Runner();
}

void PlayerParts::ExceptActiveParts_Camera(Position role, bool isLeftHand, bool active) {
    if (role != Position::ePP_C) return;
    // Nothing is remembered from before he was hidden; the role and the hand alone bring his parts
    // back.
    if (active) return SwitchPartsRole(role, isLeftHand);
    for (const PartsUnit& unit : list) unit.SetActive(false);
}

Ref<SceneObject> PlayerParts::Find(partsType type) const {
    auto found = std::ranges::find(list, type, &PartsUnit::type);
    return found == list.end() ? Ref<SceneObject>() : found->gObj;
}

bool PlayerParts::IsActive(partsType type) const {
    auto part = Find(type);
    return part && part->Active();
}
