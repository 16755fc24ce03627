#include "match/screens/board/PlayerInfoUI.h"

#include "cards/tables/PlayerCardConditionResourceTBL.h"
#include "cards/tables/PlayerCardResouceTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/StatUtility.h"
#include "engine/core/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/missions/PlayMissionStatusUI.h"
#include "match/rules/PlayerTendency.h"
#include "match/screens/MatchUp.h"
#include "match/screens/board/PlayerCardSlot.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchBoard.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"
#include "ui/widgets/motion/FlipBookTrigger.h"

COMPONENT(PlayerInfoUI)
RECORD(PlayerInfoUI::NameTagUI)
RECORD(PlayerInfoUI::TendencyUI)
RECORD(PlayerInfoUI::StatUI)
RECORD(PlayerInfoUI::SideUI)

namespace {
constexpr int faintColor = 4, overColor = 5, textColor = 6, raisedColor = 13;

PlayerInfoUI::Rating RatingOf(PlayerBase& card, PlayerStat stat, bool isUp) {
    return {Manage::Utility::GetStatName(stat), card.baseStatus()->Get(stat), card.GetStat(stat), isUp};
}

void ShowCardSign(const Ref<Image>& image, std::string_view name) {
    UIUtil::SetActive(image, !name.empty());
    if (!name.empty()) UIUtil::SetImage(image, UIUtil::GetAtlas("PlayerCard"), name);
}
}  // namespace

std::string PlayerInfoUI::NameWithYear(const Match::Player& player) {
    return Format("'{0} {1}", player.playerBase->ToYearString(), player.name());
}

void PlayerInfoUI::NameTagUI::Apply(const Match::Player& player, const Match::Team& team) {
    const PlayerBase& card = *player.playerBase;
    auto kind = PlayerCardResouceTBL::GetData(card.cardKindTID());
    auto condition = PlayerCardConditionResourceTBL::GetData(+card.conditionState());
    uiTeamUI->SetTeamColorByTeamTID(team.teamInfo->teamTID, 1);
    ShowCardSign(sprite_CardKind, kind ? kind->cardKindTag : "");
    ShowCardSign(sprite_Condition, condition ? condition->rescID : "");
    UIUtil::SetText(label_Name, NameWithYear(player));
    if (player.isPitcher())
        UIUtil::SetText(label_Position, NameOf(player.position()));
    else
        UIUtil::SetText(label_Position, Texts::numberInOrder, team.curBattingOrder + 1);
    UIUtil::SetActive(go_Health, player.isPitcher());
    if (player.isPitcher()) SetStamina(player);
}

void PlayerInfoUI::NameTagUI::SetStamina(const Match::Player& player) {
    const MatchUp::StaminaBars bars = MatchUp::Stamina(player);
    sprite_Health->SetFillAmount(bars.health);
    sprite_Fatigue->SetFillAmount(bars.fatigue);
}

void PlayerInfoUI::TendencyUI::Apply(const Match::Player& player) {
    auto habit = player.tendency->data[0];
    UIUtil::SetActive(sprite_Tendency, bool(habit));
    UIUtil::SetActive(label_Tendency, bool(habit));
    if (!habit) return;
    const bool holds = player.tendency->isShowing[0];
    UIUtil::SetText(label_Tendency, habit->name);
    UIUtil::SetColor(label_Tendency, holds ? textColor : faintColor);
    UIUtil::SetColor(sprite_Tendency, holds ? overColor : faintColor);
}

void PlayerInfoUI::StatUI::Apply(const Rating& rating) {
    UIUtil::SetText(label_Name, rating.name);
    UIUtil::SetText(label_Value, "{0}", rating.value);
    UIUtil::SetColor(label_Value, rating.isUp ? raisedColor : textColor);
    if (!ring) return;

    // The first lap goes up to the normal highest rating, the second on to the very highest.
    const float highest = float(GameGlobal::maxStatusLimit()), beyond = float(GameGlobal::overStatLimit()) - highest;
    auto laps = [&](int value) { return value <= highest ? value / highest : 1 + (value - highest) / beyond; };
    ring->SetFillAmount(std::min(laps(rating.base), 1.0f));
    ring_Add->SetFillAmount(std::clamp(laps(rating.value) - laps(rating.base), 0.0f, 1.0f));
    ring_Add->object().SetRotation(glm::angleAxis(glm::radians(0.5f - 360 * laps(rating.base)), Vec3(0, 0, 1)));
    UIUtil::SetColor(ring_Add, rating.value > highest ? overColor : raisedColor);
}

void PlayerInfoUI::SideUI::Apply(const Match::Player& player, const Match::Team& team, const Ratings& ratings) {
    uiTag.Apply(player, team);
    for (size_t slot = 0; slot < std::min(uiStats.size(), ratings.size()); ++slot) uiStats[slot].Apply(ratings[slot]);
    uiTendency.Apply(player);
    if (!card) return;
    card->SetPlayer(player.playerBase);
    SetAddedStats(player);
}

void PlayerInfoUI::SideUI::SetAddedStats(const Match::Player& player) {
    using enum MyClub::PlayerStatus;
    constexpr MyClub::PlayerStatus sources[] = {HeadCoach, Uniform, Patch, TeamDeck};
    PlayerBase& owned = *player.playerBase;
    flipBookTrigger->InitPages();
    if (!owned.IsValidMyClubInfo()) return flipBookTrigger->FixPage(0);
    flipBookTrigger->SetPlaying(true);
    for (size_t slot = 0; slot < std::min(sprite_AddStats.size(), std::size(sources)); ++slot) {
        const bool adds = Manage::Player::Utility::IsValidAddStat(owned.MyClubStatus(sources[slot]));
        UIUtil::SetColor(sprite_AddStats[slot], adds ? raisedColor : faintColor);
    }
}

void PlayerInfoUI::Init() { SetActiveDetail(false); }

// Who plays needs his eyes for the pitch.
bool PlayerInfoUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    const Match::GameManager& game = *Match::Instance::gameMgr;
    if (game.isSimulationGame() || game.isTutorialGame() || game.isDerby()) return false;
    const bool isWatching = game.isViewGame() || game.isHighlightGame();
    return state == Ready2Hit || (isWatching && IsAnyOf(state, ThrowWait, ThrowStart, Throw, Hit, Hold));
}

void PlayerInfoUI::Fill() {
    const Match::Team &batting = Match::Instance::attackTeam(), &fielding = Match::Instance::defenseTeam();
    const Match::Player *batter = batting.curBatter(), *pitcher = fielding.pitcher();
    if (!batter || !pitcher) return;
    const auto batterIsUp = MatchUp::IsUp(*batter, *pitcher, false),
               pitcherIsUp = MatchUp::IsUp(*batter, *pitcher, true);
    Ratings ofBatter, ofPitcher;
    for (size_t slot = 0; slot < ofBatter.size(); ++slot) {
        ofBatter[slot] = RatingOf(*batter->playerBase, MatchUp::batterStats[slot], batterIsUp[slot]);
        ofPitcher[slot] = RatingOf(*pitcher->playerBase, MatchUp::pitcherStats[slot], pitcherIsUp[slot]);
    }
    const bool isDetail = go_Detail->Active();
    (isDetail ? uiDetailBatter : uiSummaryBatter).Apply(*batter, batting, ofBatter);
    (isDetail ? uiDetailPitcher : uiSummaryPitcher).Apply(*pitcher, fielding, ofPitcher);
    isDetail ? playMissionStatusUI->SetActive(false) : playMissionStatusUI->Apply();  // they lie at one place
}

void PlayerInfoUI::SetActiveDetail(bool isOn) {
    UIUtil::SetActive(go_Detail, isOn);
    UIUtil::SetActive(go_Summary, !isOn);
}

void PlayerInfoUI::OnClickOpen() {
    AppSound::PlayUISound(UIEffectSound::Select);
    SetActiveDetail(true);
    Fill();
}

void PlayerInfoUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::UnSelect);
    SetActiveDetail(false);
    Fill();
}
