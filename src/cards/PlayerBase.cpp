#include "cards/PlayerBase.h"

#include "cards/records/RealRecord.h"
#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/tables/PlayerBallStatTBL.h"
#include "cards/tables/PlayerPartsTBL.h"
#include "cards/tables/PlayerPositionTBL.h"
#include "cards/tables/PlayerReportTables.h"
#include "cards/tables/PlayerStatTBL.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

template <size_t n>
static std::array<float, n> Scaled(const std::array<int, n>& values, float scale) {
    std::array<float, n> scaled;
    std::ranges::transform(values, scaled.begin(), [&](int value) { return float(value) / scale; });
    return scaled;
}

PlayerBase::PlayerBase(int uniqueID, Row<PlayerData> playerData) : cardUID(uniqueID) {
    playerStatus.Add(Status::Table, true, true);
    SetPlayerData(playerData);
}

void PlayerBase::SetPlayerData(Row<PlayerData> playerData) {
    if (!playerData) return;
    int TID = playerData->cardTID;
    auto stat = PlayerStatTBL::GetData(TID);
    auto ballStat = PlayerBallStatTBL::GetData(TID);
    auto position = PlayerPositionTBL::GetData(TID);
    if (!stat || !ballStat || !position)
        return Log::Warning(Format("card {0} is left out: its ratings, pitches or positions are missing", TID));

    playerData_ = playerData;
    mainPosition_ = playerData->mainposition;
    playerStat_ = stat;
    playerBallStat_ = ballStat;
    positionData_ = position;
    positionStat = position->position;
    realRecord_ = {};

    playerStatus.pitches = ballStat;
    StatUnit& base = *baseStatus();
    base.detailStats = stat->detailStats;
    base.pitchStats = ballStat->ballStat;
    base.OnRefresh();
}

Shared<PlayerBase> PlayerBase::Clone() const {
    auto clone = MakeShared<PlayerBase>(cardUID, playerData_);
    clone->condition = condition.Clone();
    CopyTo(*clone);
    return clone;
}

void PlayerBase::CopyTo(PlayerBase& dest) const {
    dest.useStamina = useStamina;
    dest.isLock = isLock;
    dest.price = price;
    dest.batterPosition = batterPosition;
    dest.batterIndex = batterIndex;
    dest.pitcherPosition = pitcherPosition;
    dest.pitcherIndex = pitcherIndex;
    dest.playerStatus = playerStatus;
    dest.teamDecks = teamDecks;
}

const std::string& PlayerBase::name() const {
    static const std::string nobody;
    return playerData_ ? playerData_->name : nobody;
}

std::string PlayerBase::ToYearString() const { return Format("{0:D2}", year() % 100); }

bool PlayerBase::IsLeftThrowHand(bool bPitcher) const {
    if (bPitcher) return pitcherHand() >= PlayerPitcherHand::L_Over && pitcherHand() <= PlayerPitcherHand::L_Under;
    return playerHand() == PlayerHand::LTRH || playerHand() == PlayerHand::LTLH;
}

int PlayerBase::GetPositionStat(PlayerPosition position) const {
    return position > PlayerPosition::DH && position < PlayerPosition::Max ? positionStat[size_t(position)] : 0;
}

bool PlayerBase::IsPlayerablePosition(PlayerPosition position) const {
    if (!positionData_) return false;
    return position == PlayerPosition::Max ||
           (size_t(position) < positionStat.size() && positionData_->position[size_t(position)] > 0);
}

int PlayerBase::GetPitchStat(PitchType pitch, PitchStatType type) const {
    return GetPitchStat(pitch, type, playerStatus.statusFlag);
}

int PlayerBase::GetPitchStat(PitchType pitch, PitchStatType type, Bit32Flag flag) const {
    return playerStatus.GetStat(pitch, type, flag);
}

int PlayerBase::totalStat() const {
    Bit32Flag flag = playerStatus.overallFlag;
    return isPitcher() ? playerStatus.GetPitcherTotal(flag) : playerStatus.GetBatterTotal(flag);
}

int PlayerBase::baseOverall() const {
    Bit32Flag flag = playerStatus.baseOverallFlag;
    return isPitcher() ? playerStatus.GetPitcherOverall(flag) : playerStatus.GetBatterOverall(flag);
}

int PlayerBase::GetPitchTID(PitchType pitch) const {
    return playerBallStat_ && pitch < PitchType::Max ? playerBallStat_->ballStat[size_t(pitch)].pitchTID : 0;
}

PitchType PlayerBase::GetPitchType(int pitchTID) const {
    int pitch = 0;
    while (pitch < +PitchType::Max && GetPitchTID(PitchType(pitch)) != pitchTID) ++pitch;
    return PitchType(pitch);
}

const Shared<RealRecord>& PlayerBase::realRecord() {
    if (!realRecord_) realRecord_ = MakeShared<RealRecord>(*this);
    return realRecord_;
}

bool PlayerBase::isSpecialMotion() const {
    auto parts = PlayerPartsTBL::GetData(cardTID());
    return parts && parts->hasSpecialMotion();
}

std::array<float, 14> PlayerBase::pitchLocation() const {
    auto report = PlayerReportPitcherTBL::GetData(cardTID());
    return report ? Scaled(report->courseWeight, 1) : std::array<float, 14>();
}

std::array<float, 14> PlayerBase::hotColdZone() const {
    auto report = PlayerReportBatterTBL::GetData(cardTID());
    return report ? Scaled(report->courseAVG, 100) : std::array<float, 14>();
}

std::array<float, +PitchType::Max> PlayerBase::pitchValue() const {
    auto report = PlayerReportPitcherTBL::GetData(cardTID());
    return report ? Scaled(report->pitchWeight, 100) : std::array<float, +PitchType::Max>();
}

std::array<float, +PitchType::Max> PlayerBase::pitchResponse() const {
    auto report = PlayerReportBatterTBL::GetData(cardTID());
    return report ? Scaled(report->hitWeight, 100) : std::array<float, +PitchType::Max>();
}

bool PlayerBase::CardTradeable() const { return MyClubAuctionKindSearchTBL::IsActive(cardKindTID()) && !cardTradeable; }
