#include "facts/club/PromoteUtility.h"

#include <cmath>

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/MyClubTutoringTBL.h"
#include "cards/growth/TrainingTables.h"
#include "cards/growth/UpgradeTables.h"
#include "facts/club/BuffManager.h"

namespace MyClub::Utility {
namespace {
constexpr int partsOfARating = 2;  // a training raises one of them

std::vector<Growth::GivenCard> AsGivenCards(const PlayerList& cards) {
    std::vector<Growth::GivenCard> given;
    for (auto& card : cards) given.push_back(AsGivenCard(*card));
    return given;
}

Shared<PlayerBase> CardOfFirst(const std::vector<Row<PlayerData>>& designs) {
    return designs.empty() ? nullptr : PlayerFactory::BuildNewCard(designs.front()->cardTID);
}

int TrainingsPerOverall(const PlayerBase& card) {
    return int(Growth::MainStats(card.isPitcher()).size()) * partsOfARating;
}
}  // namespace

Row<MyClubTutoringData> GetNextSkill(int cardKindTID, const Attribute& attribute) {
    return Growth::NextLesson(cardKindTID, attribute.tID);
}

int GetSkillLevelUpNeedPoint(int cardKindTID, const Attribute& attribute) {
    auto lesson = GetNextSkill(cardKindTID, attribute);
    return lesson ? lesson->needPoint : 0;
}

int GetSkillLevelUpProb(int cardKindTID, const Attribute& attribute) {
    auto lesson = GetNextSkill(cardKindTID, attribute);
    return lesson ? lesson->success() : 0;
}

bool IsMaxLevel(int skillTID) {
    auto skill = MyClubPlayerSkillListTBL::GetData(skillTID);
    return skill && skill->isMaxLevel();
}

bool IsAbleSkillLevelUp(int needPoint) {
    return UserInfo::Inst().accountMoney.GetValue(MoneyType::MyClubSP) >= needPoint;
}

bool IsAbleSkillLevelUp(int cardKindTID, const Attribute& attribute) {
    return IsAbleSkillLevelUp(GetSkillLevelUpNeedPoint(cardKindTID, attribute));
}

int GetUseTP(const PlayerBase& card) { return card.myClubInfo ? card.myClubInfo->training.missingExp() : 0; }

int GetUseTP(const PlayerBase& card, const MyClubEXPIncreaseData& portion) {
    if (!card.myClubInfo || portion.value < 1) return 0;
    return int(std::nearbyint(portion.value * 0.01 * card.myClubInfo->training.maxExp()));  // halves to the even
}

float GetNextExpRate(const PlayerBase& card, const MyClubEXPIncreaseData& portion) {
    if (!card.myClubInfo) return 0;
    auto& training = card.myClubInfo->training;
    return training.GetExpRate(training.exp + GetUseTP(card, portion));
}

Growth::GivenCard AsGivenCard(const PlayerBase& card) {
    return {card.cardKindTID(), card.baseOverall(), card.myClubInfo ? card.myClubInfo->attribute.useCount() : 0};
}

Growth::TrainingYield CalcAddTrainingPoint(const PlayerList& cards, double trainerRate) {
    return Growth::TrainingPointsFor(AsGivenCards(cards), trainerRate);
}

int64_t CalcAddSkillPoint(const PlayerList& cards) {
    int bonus = UserInfo::Inst().masteryMgr.GetIncrease(Mastery::EffectType::AdviceOfInstructor);
    return Growth::SkillPointsFor(AsGivenCards(cards), bonus);
}

StatUnit GetEnhanceStat(int cardKindTID, int level) {
    Enhance enhance(cardKindTID);
    enhance.Build(level, 0);
    return enhance.GetStat();
}

bool GetAttributeStat(int skillTID, StatUnit& stat) {
    auto skill = MyClubPlayerSkillListTBL::GetData(skillTID);
    if (skill) skill->AddTo(stat);
    return bool(skill);
}

std::vector<Row<PlayerData>> GetUpgradeMakePlayers(const PlayerBase& card) {
    if (!card.playerData()) return {};
    return Growth::UpgradeDesigns(*card.playerData());
}

Shared<PlayerBase> GetUpgradablePlayer(const PlayerBase& card) { return CardOfFirst(GetUpgradeMakePlayers(card)); }

std::vector<Row<PlayerData>> GetDefaultStatePlayer(const PlayerBase& card) {
    if (!card.playerData()) return {};
    return Growth::BasicDesigns(*card.playerData());
}

Shared<PlayerBase> GetDefaultPlayer(const PlayerBase& card) { return CardOfFirst(GetDefaultStatePlayer(card)); }

std::vector<CardsOfClass> GetUpgradeMakePlayerList(const PlayerBase& card) {
    std::vector<CardsOfClass> classes;
    for (auto design : GetUpgradeMakePlayers(card)) {
        auto ofClass = std::ranges::find(classes, design->cardClassTID, &CardsOfClass::cardClassTID);
        if (ofClass == classes.end()) ofClass = classes.insert(ofClass, {design->cardClassTID});
        ofClass->cards.push_back(PlayerFactory::BuildNewCard(design->cardTID));
    }
    return classes;
}

int GetPromoteTypeTID(const PlayerBase& card) {
    return card.playerData() ? Growth::PromoteTypeOf(*card.playerData()) : 0;
}

Shared<PlayerBase> AsUpgraded(const PlayerBase& card, int cardTID) {
    using enum PlayerStatus;
    auto upgraded = PlayerFactory::BuildNewCard(cardTID);
    if (!upgraded) return {};
    upgraded->playerStatus = card.playerStatus;
    upgraded->SetPlayerData(cardTID);
    for (auto work : {Training, Attribute, Enhance})
        if (auto* layer = upgraded->playerStatus[+work]) layer->Reset();
    if (auto* decks = upgraded->playerStatus[+TeamDeck])
        *decks = BuffManager::Decks().BonusAfterChange(card.cardUID, TeamDeck::MemberOf(upgraded.get()));
    return upgraded;
}

int OverallFullyTrained(const PlayerBase& card) {
    const int done = card.myClubInfo ? card.myClubInfo->training.count : 0;
    const int left = Training(card.cardTID(), card.cardKindTID()).maxCount() - done;
    return (card.totalStat() * partsOfARating + left) / TrainingsPerOverall(card);
}

int TrainingsToNextOverall(const PlayerBase& card) {
    const int perOverall = TrainingsPerOverall(card);
    return perOverall - card.totalStat() * partsOfARating % perOverall;
}

float WayToNextOverall(const PlayerBase& card) {
    return 1 - float(TrainingsToNextOverall(card)) / float(TrainingsPerOverall(card));
}

int OverallUpgraded(const PlayerBase& card) {
    int least = 0;
    for (auto& outcome : Growth::UpgradeOutcomes(*card.playerData(), MyClubPromoteData::normal)) {
        auto better = Growth::UpgradedDesign(*card.playerData(), outcome->growCardKindTID);
        if (!better) return 0;
        const int overall = AsUpgraded(card, better->cardTID)->overall();
        least = least ? std::min(least, overall) : overall;
    }
    return least;
}

bool GainsByUpgrade(const PlayerBase& card) {
    return card.myClubInfo && card.myClubInfo->isAbleUpgrade() && OverallUpgraded(card) > card.overall();
}
}  // namespace MyClub::Utility
