#pragma once
#include <vector>

#include "cards/CardStatus.h"
#include "cards/Condition.h"
#include "cards/club/PlayerStatus.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "runtime/base/Dates.h"

class MyClubInfo;
class RealRecord;
struct PlayerBallStatData;
struct PlayerPositionData;
struct PlayerStatData;
struct TeamDeckListTBLData;

// One player card: a copy of a design that somebody owns, fields in a match, or looks at. PlayerFactory makes them.
// It also works without a design, and then knows nothing of its player.
class PlayerBase {
public:
    using Status = CardStatus;
    struct Equipment;
    struct Stamina {
        float useStamina = 0, accFatigue = 0;
        void Calc(float pitchLimitStat, int curUseStamina, int newAccFatigue) {
            useStamina = std::clamp(useStamina + float(curUseStamina), 0.0f, std::max(pitchLimitStat, 0.0f));
            accFatigue = float(newAccFatigue);
        }
    };

    PlayerBase(int uniqueID, Row<PlayerData> playerData);
    PlayerBase(const PlayerBase&) = delete;
    Shared<PlayerBase> Clone() const;  // with the same ids
    // Its ratings, its places in the lineup, its stamina and its team decks.
    void CopyTo(PlayerBase& dest) const;

    // Another design: an upgrade. What training and club added stays. One that isn't complete changes nothing.
    void SetPlayerData(Row<PlayerData> playerData);
    void SetPlayerData(int cardTID) { SetPlayerData(PlayerTBL::GetData(cardTID)); }
    Row<PlayerData> playerData() const { return playerData_; }
    Row<PlayerStatData> playerStat() const { return playerStat_; }
    Row<PlayerBallStatData> playerBallStat() const { return playerBallStat_; }
    Row<PlayerPositionData> positionData() const { return positionData_; }

    int cardTID() const { return Of(&PlayerData::cardTID); }
    int cardGroupTID() const { return Of(&PlayerData::cardGroupTID); }
    int cardClassTID() const { return Of(&PlayerData::cardClassTID); }
    int cardKindTID() const { return Of(&PlayerData::cardKindTID); }
    int playerTID() const { return Of(&PlayerData::playerTID); }
    int teamGroupTID() const { return Of(&PlayerData::teamGroupTID); }
    int teamTID() const { return Of(&PlayerData::teamTID); }
    int year() const { return Of(&PlayerData::year); }
    const std::string& name() const;
    int nameOrder() const { return Of(&PlayerData::nameOrder); }
    std::string ToYearString() const;  // "05"

    PlayerPosition mainPosition() const { return mainPosition_; }
    PlayerHand playerHand() const { return Of(&PlayerData::hithand, PlayerHand::TOTAL); }
    PlayerPitcherHand pitcherHand() const { return Of(&PlayerData::throwhand, PlayerPitcherHand::TOTAL); }
    bool isPitcher() const { return PlayerDefinePositionIdTBL::IsPitcher(mainPosition_); }
    bool isLeftThrowHand() const { return IsLeftThrowHand(isPitcher()); }
    bool IsLeftThrowHand(bool bPitcher) const;
    bool isLeftHit() const { return playerHand() != PlayerHand::RTRH && playerHand() != PlayerHand::LTRH; }

    // His place in the lineup: pitchers and batters have one each.
    PlayerPosition position() const { return isPitcher() ? pitcherPosition : batterPosition; }
    int slotIndex() const { return isPitcher() ? pitcherIndex : batterIndex; }
    void SetPosition(PlayerPosition position) { (isPitcher() ? pitcherPosition : batterPosition) = position; }
    void SetIndex(int index) { (isPitcher() ? pitcherIndex : batterIndex) = index; }
    bool IsMainPos(PlayerPosition position) const { return position == mainPosition(); }
    bool IsIncludeToRoster() const { return rosterNO >= 0; }
    bool IsIncludeToRoster(int rosterNo) const { return rosterNO == rosterNo; }

    // How well he plays a position
    int GetPositionStat(PlayerPosition position) const;
    bool IsPlayerablePosition(PlayerPosition position) const;

    int GetStat(PlayerStat type) const { return GetStat(type, playerStatus.statusFlag); }
    int GetStat(PlayerDetailStat type) const { return GetStat(type, playerStatus.statusFlag); }
    int GetStat(PlayerStat type, Bit32Flag flag) const { return playerStatus.GetStat(type, flag); }
    int GetStat(PlayerDetailStat type, Bit32Flag flag) const { return playerStatus.GetStat(type, flag); }
    int GetPitchAverage(PitchType pitch) const { return GetPitchAverage(pitch, playerStatus.statusFlag); }
    int GetPitchAverage(PitchType pitch, Bit32Flag flag) const { return playerStatus.GetStat(pitch, flag); }
    int GetPitchAverage(int pitchTID) const { return GetPitchAverage(GetPitchType(pitchTID)); }
    int GetPitchStat(PitchType pitch, PitchStatType type) const;
    int GetPitchStat(int pitchTID, PitchStatType type) const { return GetPitchStat(GetPitchType(pitchTID), type); }
    int GetPitchStat(PitchType pitch, PitchStatType type, Bit32Flag flag) const;
    int overall() const {
        Bit32Flag flag = playerStatus.overallFlag;
        return isPitcher() ? playerStatus.GetPitcherOverall(flag) : playerStatus.GetBatterOverall(flag);
    }
    int totalStat() const;
    int baseOverall() const;  // without what training and club added
    StatUnit* baseStatus() { return playerStatus[Status::Table]; }

    int GetPitchTID(PitchType pitch) const;      // 0 for none
    PitchType GetPitchType(int pitchTID) const;  // Max when he doesn't throw it
    bool IsValidPitch(PitchType pitch) const { return GetPitchTID(pitch) > 0; }

    ConditionState conditionState() const { return condition.State(); }
    void ApplyCondition(int tID, int addCount, int today) { condition.Apply(tID, addCount, today); }
    void SetCondition(ConditionState state) { condition.SetState(state); }

    const Shared<RealRecord>& realRecord();
    bool isSpecialMotion() const;  // he bats or pitches in a way of his own
    // What scouts tell, by course from 1 and by pitch: where and what he throws, where and against what he hits
    std::array<float, 14> pitchLocation() const;
    std::array<float, 14> hotColdZone() const;
    std::array<float, +PitchType::Max> pitchValue() const;
    std::array<float, +PitchType::Max> pitchResponse() const;

    // Cards show the trade mark by this. cardTradeable is what the server says, and the opposite.
    bool CardTradeable() const;

    // What a club adds. All of it does nothing on a card without club data.
    void MyClubInfoInit();
    bool IsValidMyClubInfo() const { return bool(myClubInfo); }
    void MyClubInfoCopyTo(PlayerBase& toPB);
    Shared<PlayerBase> MyClubPlayerClone() const;
    StatUnit* MyClubStatus(MyClub::PlayerStatus category) { return playerStatus[+category]; }
    StatUnit* myClubCoachStatus() { return MyClubStatus(MyClub::PlayerStatus::HeadCoach); }
    StatUnit* myClubSkillsStatus() { return MyClubStatus(MyClub::PlayerStatus::Skill); }
    StatUnit* myClubTrainingStatus() { return MyClubStatus(MyClub::PlayerStatus::Training); }
    StatUnit* myClubAttributeStatus() { return MyClubStatus(MyClub::PlayerStatus::Attribute); }
    StatUnit* myClubUniform() { return MyClubStatus(MyClub::PlayerStatus::Uniform); }
    StatUnit* myClubPatch() { return MyClubStatus(MyClub::PlayerStatus::Patch); }
    StatUnit* myClubTeamDeck() { return MyClubStatus(MyClub::PlayerStatus::TeamDeck); }
    StatUnit* myClubEnhance() { return MyClubStatus(MyClub::PlayerStatus::Enhance); }
    void MyClubAddStat(MyClub::PlayerStatus category, const StatUnit& addStat);  // in place of what was there
    void MyClubClearAddStat(MyClub::PlayerStatus category);
    void MyClubSetHeadCoach(const StatUnit& addStat, bool isPrefer);
    void MyClubClearHeadCoach() { MyClubClearAddStat(MyClub::PlayerStatus::HeadCoach); }
    void MyClubSetStaffExpUp(double rate);

    // The team decks he takes part in, by slots from 1. Slots that the game doesn't have are passed over.
    struct TeamDeck {
        int slotNum = 0;
        Row<TeamDeckListTBLData> data;  // empty slots have none
    };
    void InitTeamDeck();
    void SetTeamDecks(const std::vector<Row<TeamDeckListTBLData>>& decks);
    void SetTeamDeck(int slotNum, Row<TeamDeckListTBLData> deck);  // only into an empty slot
    void SetTeamDeck(int slotNum, int teamDeckTID);
    void RemoveTeamDeck(int slotNum);
    void RemoveTeamColors();  // all of them
    Row<TeamDeckListTBLData> GetTeamDeck(int slotNum) const;
    const std::vector<TeamDeck>& getTeamDecks() const { return teamDecks; }
    bool hasTeamColor() const;

    int cardUID = 0;  // of the owned copy, from the server; the cardTID of one that nobody owns
    Status playerStatus;
    Shared<MyClubInfo> myClubInfo;
    Condition condition;
    float fatigue = 0, useStamina = 0;
    bool isLock = false;  // against sale and use
    int64_t price = 0;
    bool cardTradeable = true;
    int rosterNO = -1;  // the list of the roster it is in
    PlayerPosition batterPosition = PlayerPosition::Max, pitcherPosition = PlayerPosition::Max;
    int batterIndex = -1, pitcherIndex = -1;
    std::array<int, +PlayerPosition::Max> positionStat{};
    DateTime createTime;  // when it came to the club that has it
    bool isNewCard = false;

private:
    template <class T>
    T Of(T PlayerData::*field, T without = {}) const {
        return playerData_ ? (*playerData_).*field : without;
    }
    TeamDeck* FindSlot(int slotNum);
    void Recalculate();

    PlayerPosition mainPosition_ = PlayerPosition::Max;
    Row<PlayerData> playerData_;
    Row<PlayerStatData> playerStat_;
    Row<PlayerBallStatData> playerBallStat_;
    Row<PlayerPositionData> positionData_;
    Shared<RealRecord> realRecord_;  // made when somebody asks for it
    std::vector<TeamDeck> teamDecks;
};
