#include "match/presentation/direction/GameDirection.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/actors/Animator.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/core/EventManager.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/PlayerAnimation.h"
#include "match/presentation/PlayerManager.h"
#include "match/presentation/PlayerObject.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/direction/IngameDirectionConditionTBL.h"
#include "match/stadium/StadiumManager.h"
#include "runtime/base/Clock.h"

namespace Match {
namespace {
int RunsOfHomeRun() { return +Instance::gameInfo().turnResult() - +TurnResult::SoloHomerun + 1; }

// Before its runs are counted.
bool TurnsTheGame() {
    const int runs = RunsOfHomeRun();
    return ActState::DoesTurnGame(runs, runs - Instance::gameInfo().defenseLead());
}

bool isDirectionCondition(const IngameDirectionConditionData::Test& test) {
    using enum DirectionCondition;
    const GameInfo& info = Instance::gameInfo();
    const Team &batting = Instance::attackTeam(), &fielding = Instance::defenseTeam();
    switch (test.condition) {
        case Always: return true;
        case DistanceMin: return info.impactDistance() >= float(test.value);
        case DistanceMax: return info.impactDistance() <= float(test.value);
        case DirectionMin: return info.hitInfo().LRValue >= float(test.value);
        case DirectionMax: return info.hitInfo().LRValue <= float(test.value);
        case BattingSide: return +batting.fieldType() == test.value;
        case BattingClub: return batting.teamInfo->teamGroupTID == test.value;
        case FieldingSide: return +fielding.fieldType() == test.value;
        case FieldingClub: return fielding.teamInfo->teamGroupTID == test.value;
        case InningMin: return info.inning() >= test.value;
        case RunsMin: return RunsOfHomeRun() >= test.value;
        case RunsMax: return RunsOfHomeRun() <= test.value;
        case IsRivals: return fielding.isMyTeam() == (test.value > 0);
        case IsBunt: return info.isBuntReady() == (test.value > 0);
        case DirectionCondition::TurnsTheGame: return Match::TurnsTheGame() == (test.value > 0);
        default: return false;
    }
}

bool IsScoreSituation(int situationID) {
    constexpr int tied = 0, ahead = 1, behind = 2;
    const int lead = -Instance::gameInfo().defenseLead();
    return ActState::IsEqualSituation(situationID, lead == 0 ? tied : lead > 0 ? ahead : behind, lead);
}

// A home run has sent the men on base home; from third down.
Player* BroughtHome(int order) {
    for (const Engine::RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().allFromThird())
        if (runner->isScore && !runner->isBatter() && order-- == 0) return Instance::GetPlayer(runner->playerRole());
    return nullptr;
}

// These wait for the runs to be counted.
bool IsHomecoming(IngameDirectionType type) {
    return type >= IngameDirectionType::HomeRun_Score1 && type <= IngameDirectionType::HomeRun_Score4;
}

bool IsShownAsPitcher(DirectionTarget target) {
    return target == DirectionTarget::OnTheMound || target == DirectionTarget::Pitcher ||
           target == DirectionTarget::BattingSidePitcher;
}

void ClearTheField() {
    auto& events = Engine::Instance::EVENT_MANAGER();
    events.OnEvent_Defense(DEFENSE_EVENT_TYPE::Reset);
    events.OnEvent_Offense(OFFENSE_EVENT_TYPE::DeactiveRunner);
    Engine::Instance::SetAllActorActive(false, false);
    Engine::Instance::BALL_MANAGER().Reset();
    events.OnEvent_Judgement(JUDGE_EVENT_TYPE::DeActive);
}

void SetActorPosition(Engine::Actor* actor, const DirectionSetPositionInfo& place) {
    using enum DirectionSetPositionType;
    constexpr Vec3 rubber{0, 0.23f, 18.44f};
    switch (place.posType) {
        case Default: return;
        case Mound: return Engine::Instance::SetActorPosAndResetRotate(actor, rubber, true);
        case Position: return Engine::Instance::SetActorPosAndResetRotate(actor, place.posValue, false);
        case Dummy:
            if (auto mark = Instance::gameMgr->stadiumMgr->FindStadiumObject(place.posName))
                Engine::Instance::SetActorPosAndRotate(actor, mark->WorldPosition(), mark->WorldRotation());
            return;
        default:
            return Engine::Instance::SetActorPosAndResetRotate(
                actor, Engine::Utility::GetBasePos(MBaseType(+place.posType)), false);
    }
}

Ref<SceneObject> BodyOf(const Player* player, const IngameDirectionConditionData& row) {
    if (!player || !player->actor || !player->actor->model) return {};
    // Only a cut that gives him a motion may carry him away from his body.
    auto figure = row.motionPlayer == row.camTarget && player->playerObject ? player->playerObject->figure() : nullptr;
    return figure ? figure : player->actor->model->body;
}
}  // namespace

void GameDirection::Clear() {
    directionTime = directionPlayTime = 0;
    nextDirectionType = IngameDirectionType::None;
}

void GameDirection::SendIdleBattersAway() {
    for (const Player* player : Instance::attackTeam().batters) {
        Engine::Actor* actor = player ? player->actor : nullptr;
        if (actor && Engine::Instance::GetActor(actor->playerRole) != actor) actor->SetActive(false);
    }
}

void GameDirection::Update() {
    directionPlayTime += Clock::Delta();
    if (directionPlayTime > directionTime && !isOver()) GoOn();
}

void GameDirection::GoOn() { directionTime = Play(nextDirectionType, about); }

void GameDirection::GoToLast() {
    while (nextDirectionType != IngameDirectionType::None) GoOn();
}

bool GameDirection::isOver() const {
    return directionPlayTime > directionTime &&
           (nextDirectionType == IngameDirectionType::None || IsHomecoming(nextDirectionType));
}

float GameDirection::PlayDirection(IngameDirectionType type, E_PLAYER_POSITION position) {
    curDirectionMainBattingOrder = -1;
    about = position;
    return Play(type, position);
}

void GameDirection::PlayLater(IngameDirectionType type, float seconds) {
    curDirectionMainBattingOrder = -1;
    about = TOTAL;
    directionPlayTime = 0;
    directionTime = seconds;
    nextDirectionType = type;
}

float GameDirection::Play(IngameDirectionType type, E_PLAYER_POSITION position) {
    constexpr int certain = 100;
    nextDirectionType = IngameDirectionType::None;
    const Variant* base = nullptr;
    std::vector<const Variant*> candidates;
    int weights = 0;
    bool hasFoundStar = false;
    for (const Variant& rows : IngameDirectionConditionTBL::GetData(type)) {
        bool passes = std::ranges::all_of(rows, [&](const Row* row) { return Passes(*row, position, hasFoundStar); });
        if (!passes || rows[0]->probability < 1) continue;
        if (rows[0]->directionLink < 0) {
            base = &rows;
        } else {
            candidates.push_back(&rows);
            weights += rows[0]->probability;
        }
    }

    int draw = Chance::look().Int(0, std::max(weights, certain));
    for (const Variant* rows : candidates) {
        if ((draw -= rows->front()->probability) >= 0) continue;
        directionPlayTime = 0;
        shownLast[type] = rows->front()->directionLink;
        if (base) SendIdleBattersAway(), PlayRows(*base, position);
        return directionTime = PlayRows(*rows, position);
    }
    return 0;
}

// Of the variants that are made for one player, only the first that finds him is offered.
bool GameDirection::Passes(const Row& row, E_PLAYER_POSITION position, bool& hasFoundStar) {
    if (row.situationID > 0 && !IsScoreSituation(row.situationID)) return false;
    const auto holds = [&](const Row::Test& test) {
        if (test.condition != DirectionCondition::NotAgain) return isDirectionCondition(test);
        const auto last = shownLast.find(row.type);
        return last == shownLast.end() || last->second != row.directionLink;
    };
    if (!std::ranges::all_of(row.tests, holds)) return false;
    if (row.hasPlayerSpecialDirection && hasFoundStar && row.directionLink >= 0) return false;
    if (row.hasPlayerSpecialDirection && !hasFoundStar && row.specialPlayerTID > 0) {
        const Player* player = GetDirectionTargetPlayer(row.motionPlayer, position);
        hasFoundStar = player && player->uniqueId() == row.specialPlayerTID;
        if (!hasFoundStar) return false;
    }
    return row.stadium < 1 || row.stadium == Engine::Instance::INFO_CONTAINER().stadiumTID;
}

float GameDirection::PlayRows(const Variant& rows, E_PLAYER_POSITION position) {
    float seconds = 0;
    const Player* filmed = nullptr;
    bool hasCamera = false;
    for (const Row* row : rows) {
        seconds = std::max(seconds, row->directionTime);
        if (!filmed) filmed = GetDirectionTargetPlayer(row->camTarget, position);
        if (auto camera = row->camType.value; !hasCamera && camera && camera != CameraType::Max) {
            auto target = row->camTarget == DirectionTarget::Ball ? Engine::Instance::BALL_MANAGER().ballObject
                                                                  : BodyOf(filmed, *row);
            Instance::gameMgr->gameCamera().ActiveCamera(*camera, false, target);
            hasCamera = true;
        }
        if (row->SetAllDeactive) ClearTheField();
        PlayDirectionMotion(*row, position);
        nextDirectionType = row->nextDirection.value.value_or(nextDirectionType);
    }
    return seconds;
}

void GameDirection::PlayDirectionMotion(const Row& row, E_PLAYER_POSITION position) {
    Player* player = GetDirectionTargetPlayer(row.motionPlayer, position);
    if (!player) return;
    Engine::Actor* actor = player->actor;
    if (!actor)
        actor = Instance::gameMgr->playerMgr->CreateDirectingPlayer(*player, IsShownAsPitcher(row.motionPlayer));
    if (!actor) return;

    actor->SetActive(true);
    SetActorPosition(actor, row.setPosition);
    if (player->playerObject) player->playerObject->TakeMark();
    if (player->playerObject && row.partsType != DirectionPlayerPartsType::Default) {
        bool isBatter = player == Instance::attackTeam().curBatter();
        player->playerObject->DressForCut(isBatter, row.partsType == DirectionPlayerPartsType::Dugout && !isBatter);
    }
    if (player->playerAnimation) player->playerAnimation->ReplaceDirectingAnimation(row.motion, row.clipPath);
    Engine::AniParamFunc::SetTrigger(actor, Engine::AniParam::Directing);
    if (auto* animator = actor->animator()) animator->Step();  // the first picture shows him at it
}

Player* GameDirection::RememberBatter(int order) {
    curDirectionMainBattingOrder = order;
    return Instance::attackTeam().FindBatterByIndex(order);
}

Player* GameDirection::GetDirectionTargetPlayer(DirectionTarget target, E_PLAYER_POSITION position) {
    using enum DirectionTarget;
    const Team &batting = Instance::attackTeam(), &fielding = Instance::defenseTeam();
    const int lastOrder = Engine::Instance::INFO_CONTAINER().LastBatterOrder;
    auto fielder = [&](int afterPitcher) {
        return fielding.GetDefender(PlayerPosition(+PlayerPosition::P + afterPitcher));
    };
    switch (target) {
        case OnTheMound: return fielding.pitcher();
        case BehindThePlate: return fielding.catcher();
        case Batter: return RememberBatter(batting.curBattingOrder);
        case LastBatter: return RememberBatter(lastOrder);
        case BattingSidePitcher: return batting.pitcher();
        case NamedFielder: return fielder(+position - +ePP_P);
        case Named: {
            Player* named = Instance::GetPlayer(position);
            if (named && named == batting.FindBatterByIndex(named->batterIdx())) RememberBatter(named->batterIdx());
            return named;
        }
        default: break;
    }
    if (target >= Pitcher && target <= RightFielder) return fielder(+target - +Pitcher);
    if (target >= FirstHome && target <= ThirdHome) return BroughtHome(+target - +FirstHome);
    if (target <= LastBatter || target > EighthBeforeHim) return nullptr;
    int hero = curDirectionMainBattingOrder < 0 ? lastOrder : curDirectionMainBattingOrder;
    return batting.FindBatterByIndex((hero - (+target - +LastBatter) + battingOrderCount) % battingOrderCount);
}
}  // namespace Match
