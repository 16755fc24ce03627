#include "match/data/Player.h"

#include "cards/tables/PlayerDefinePositionGradeTBL.h"
#include "engine/actors/Actor.h"
#include "engine/actors/ActorGraphic.h"
#include "engine/core/GameGlobal.h"
#include "engine/core/Instance.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "match/presentation/PlayerObject.h"
#include "match/records/PlayerRecorder.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/PlayerTendency.h"

namespace Match {
namespace {
// What a pitch costs a pitcher, by his grade at his own position: S, A, B, C and the rest.
struct CostOfAPitch {
    explicit CostOfAPitch(const PlayerBase& card) {
        constexpr std::string_view grades[] = {"S", "A", "B", "C"};
        auto grade = PlayerDefinePositionGradeTBL::GetData(card.GetPositionStat(card.mainPosition()));
        const auto found = grade ? std::ranges::find(grades, grade->gradeName) : std::end(grades);
        auto row = [&](DefaultPitcherData ofS) {
            return DefaultPitcherTBL::GetData(DefaultPitcherData(+ofS + (found - grades)));
        };
        stamina = row(DefaultPitcherData::PitchingDecreaseStamina_88);
        fatigue = row(DefaultPitcherData::PitchingFatigueOwn_88);
    }

    float stamina, fatigue;  // he tires once his stamina is spent
};
}  // namespace

Player::Player(Shared<PlayerBase> card)
    : playerBase(std::move(card)),
      lineupData(*playerBase),
      useStamina(playerBase->useStamina),
      fatigue(playerBase->fatigue) {
    tendency = std::make_unique<PlayerTendency>(*this);
    playerAttribute = std::make_unique<PlayerAttribute>(*this);
}

Player::~Player() = default;

bool Player::Initialize(Engine::Actor* newActor, bool isLeft) {
    if (!newActor) return false;
    actor = newActor;
    isLeftHand = isLeft;
    playerAttribute->actorAttrib = &actor->actorAttrib;
    playerAttribute->RefreshAttributes();
    if (!pitchUseRate) pitchUseRate = std::make_unique<PlayerPitchUseRate>(*playerBase);
    if (!playerObject) playerObject = MakeShared<PlayerObject>();
    playerObject->Setting(*this);
    return true;
}

void Player::LateUpdate() {
    if (actor && actor->actorGraphic && !actor->isDefender()) actor->actorGraphic->RepositionFootStep(false);
}

bool Player::IsSwitchBatter() const {
    return playerBase->playerHand() == PlayerHand::RTBH || playerBase->playerHand() == PlayerHand::LTBH;
}

int Player::gameOverall() const {
    const CardStatus& status = playerBase->playerStatus;
    return isLineupPitcher() ? status.GetPitcherOverall(status.overallFlag)
                             : status.GetBatterOverall(status.overallFlag);
}

E_PLAYER_POSITION Player::actorPosition() const { return actor ? actor->playerRole : ePP_NONE; }

void Player::SetActorPosition(E_PLAYER_POSITION role) {
    if (actor) actor->playerRole = role;
}

void Player::SetupActorBatter() {
    if (isBatter() && actor->aiRunner) Engine::Instance::SetRunner(actor->aiRunner.get());
}

Vec3 Player::GetPitchHandPos() const {
    constexpr Vec3 overTheRubber{0, 1.7f, 18.44f};
    auto hand = actor && actor->model ? actor->model->throwHand() : Ref<SceneObject>();
    return hand ? hand->WorldPosition() : overTheRubber;
}

BatterRecord* Player::batterRec() const { return recorder ? &recorder->batterRecord : nullptr; }
PitcherRecord* Player::pitcherRec() const { return recorder ? &recorder->pitcherRecord : nullptr; }
Shared<IRecord> Player::sBatterRec() const { return recorder ? recorder->sBatterRecord : nullptr; }
Shared<IRecord> Player::sPitcherRec() const { return recorder ? recorder->sPitcherRecord : nullptr; }
TotalRecord* Player::totalRec() const { return recorder ? &recorder->totalRecord : nullptr; }
bool Player::isChangeable() const { return recorder && recorder->isChangeable; }

void Player::BookPosition() {
    if (recorder && batterPos() != PlayerPosition::Max) recorder->batterRecord.position = +batterPos();
}

void Player::ExecuteTendency() {
    tendency->Reset();
    tendency->Execute();
}

void Player::SetPitchCount(int count) {
    if (count == pitchCount) return;
    pitchCount = count;
    if (recorder) pitcherRec()->pitchCount = count - pitchesBefore;
}

void Player::IncPitchCount(int count, int pitchTID) {
    if (!count) return;
    if (pitchTID > 0 && pitchUseRate) pitchUseRate->AddPitchCount(playerBase->GetPitchType(pitchTID));
    SetPitchCount(pitchCount + count);
}

// He first spends what bonuses add to his limit, then the stamina he was born with; after that he tires.
void Player::CalcStamina(int pitches) {
    using enum DefaultPitcherData;
    constexpr auto pitchLimit = PlayerDetailStat::P_PitchLimit;
    const float limit = float(GameGlobal::LimitStat(playerBase->baseStatus()->Get(pitchLimit)));
    const float bonus = float(playerBase->GetStat(pitchLimit)) - limit;
    const CostOfAPitch cost(*playerBase);
    const float fatigueLimit = std::trunc(DefaultPitcherTBL::GetData(PitchingFatigueLimit));
    for (int i = 0; i < pitches; ++i) {
        useStaminaInGame += cost.stamina;
        if (useStaminaInGame + useStamina <= bonus) continue;
        if (useStamina != limit)
            useStamina = std::min(useStamina + cost.stamina, limit);
        else
            fatigue = std::min(fatigue + cost.fatigue, fatigueLimit);
    }
}

// The pitches that bonuses added to his limit are spent, and don't come back.
void Player::TakeUp(int pitches, int ofBefore) {
    pitchesBefore = ofBefore;
    SetPitchCount(pitches);
    useStaminaInGame = CostOfAPitch(*playerBase).stamina * float(pitches - ofBefore);
}

void Player::Rest() {
    useStamina = playerBase->useStamina;
    fatigue = playerBase->fatigue;
    useStaminaInGame = 0;
}

void Player::ActiveErrorMark(CarelessPitchType type) {
    if (playerObject) playerObject->ActiveErrorMark(type);
}

void Player::ActivePitchPowerEffect(bool isOn) {
    if (playerObject) playerObject->ActivePitchPowerEffect(isOn);
}

void Player::ActiveHitPowerEffect(bool isOn) {
    if (playerObject) playerObject->ActiveHitPowerEffect(isOn);
}
}  // namespace Match
