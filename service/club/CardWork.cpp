#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/growth/GrowthRules.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/MyClubTutoringTBL.h"
#include "cards/growth/PointTables.h"
#include "cards/growth/TrainingTables.h"
#include "cards/growth/UpgradeTables.h"
#include "protocol/packets/CardPackets.h"
#include "service/account/Mastery.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/club/Club.h"
#include "service/club/Rolls.h"
#include "service/club/Staff.h"
#include "service/lobby/Announcements.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

// What a club does with a card of its own. Bad luck is answered as a success: a refusal would give the payment back.
namespace Service::CardWork {
namespace {
using Cards::Owned;
namespace Rules = MyClub::Growth;

MyClub::Training TrainingOf(const Owned& card) {
    MyClub::Training training(card.tid, card.design()->cardKindTID);
    training.Build(card.growth.exp, card.growth.trainingCount);
    return training;
}

// Decks and the club's overall depend on what the lineup's cards are.
void SaveGrown(Session& player, const Owned& card) {
    Cards::Save(player, card);
    if (card.place.list == RosterType::Lineup) Club::LineupChanged(player);
}

Items::Owned UseItem(Session& player, int uid, ItemEffectType effect, int count) {
    auto item = ItemTBL::GetData(Items::Find(player, uid).tid);
    if (!item || item->itemEffectType != effect) throw Refusal{E_ITEM_WRONG_USE};
    return Items::Use(player, uid, count);
}

const Handler fillExp([](Session& player, const Net::R_MYCLUB_CARD_EXPUP& asked, Net::A_MYCLUB_CARD_EXPUP& answer) {
    auto card = Cards::Find(player, asked.cardUID);
    auto training = TrainingOf(card);
    if (training.isTrainingMax()) return E_MYCLUB_IS_TRAINING_MAX;
    if (training.isExpMax()) return E_CARD_IS_MAX_EXP;
    auto spent = Wallet::Pay(player, MoneyType::MyClubTP, training.missingExp());
    card.growth.exp = training.maxExp();
    Cards::Save(player, card);
    answer = {card.uid, card.growth.exp, spent, Wallet::All(player)};
    return S_SUCCESS;
});

const Handler train([](Session& player, const Net::R_MYCLUB_CARD_TRAINING& asked, Net::A_MYCLUB_CARD_TRAINING& answer) {
    auto card = Cards::Find(player, asked.cardUID);
    auto training = TrainingOf(card);
    if (training.isTrainingMax()) return E_MYCLUB_IS_TRAINING_MAX;
    if (!training.isExpMax()) return E_CARD_NOT_ENOUGH_EXP;
    auto detail = PlayerDetailStat(int(asked.detailStat));
    auto choice = Rules::TrainedStats(card.isPitcher(), asked.trainingType, PlayerStat(int(asked.stat)), detail);
    auto price = MyClubTrainingTBL::GetData(asked.trainingType);
    if (choice.empty() || !price) return E_MYCLUB_NOT_EXISTS_ADDSTAT;
    auto spent = Wallet::Pay(player, price->moneyType, price->GetPrice(detail != PlayerDetailStat::Max));

    auto raised = uint8_t(Rolls::TrainedStat(choice));
    ++card.growth.trainingStats[raised];
    ++card.growth.trainingCount;
    card.growth.exp = 0;
    SaveGrown(player, card);
    Missions::Count(player, MissionType::TrainCard);
    answer = {asked.trainingType, card.uid, raised, uint8_t(card.growth.trainingCount), spent, Wallet::All(player)};
    return S_SUCCESS;
});

const Handler resetTraining([](Session& player, const Net::R_MYCLUB_CARD_TRAINING_RESET& asked,
                               Net::A_MYCLUB_CARD_TRAINING_RESET& answer) {
    auto card = Cards::Find(player, asked.cardUID);
    if (!card.growth.trainingCount) return E_MYCLUB_NOT_EXISTS_ADDSTAT;
    auto item = UseItem(player, asked.invenUID, ItemEffectType::TrainingReset, 1);
    card.growth.exp = card.growth.trainingCount = 0;
    card.growth.trainingStats = {};
    SaveGrown(player, card);
    answer = {card.uid, item.uid, item.count, Wallet::All(player)};
    return S_SUCCESS;
});

// Takes the cards away, and tells what they were. None goes for nothing.
std::vector<Rules::GivenCard> GiveUp(Session& player, const std::vector<int>& uids,
                                     bool (*yields)(const Rules::GivenCard&)) {
    std::vector<Rules::GivenCard> given;
    for (auto& card : Cards::Find(player, uids)) {
        Cards::Remove(player, card);
        auto was = card.ToPlayer();
        given.push_back({was->cardKindTID(), was->baseOverall(), was->myClubInfo->attribute.useCount()});
        if (!yields(given.back())) throw Refusal{E_PLAYER_IS_UNABLE};
    }
    Missions::Count(player, MissionType::ConvertCard, int(given.size()));
    return given;
}

std::vector<Net::GAMEMONEY> Earn(Session& player, MoneyType type, int64_t amount) {
    Wallet::Add(player, type, amount);
    return {{+type, 0, amount}};
}

const Handler toTrainingPoints([](Session& player, const Net::R_MYCLUB_CARD_CHANGE_TRAINING& asked,
                                  Net::A_MYCLUB_CARD_CHANGE_TRAINING& answer) {
    auto given = GiveUp(player, asked.cardUIDs, Rules::YieldsTrainingPoints);
    for (auto& card : given) {
        auto fee = MyClubTrainerTBL::GetData(card.cardKindTID, card.baseOverall);
        Wallet::Pay(player, fee->moneyType, fee->moneyValue);
    }
    auto points = Rolls::TrainingPoints(given, Staff::Rate(player, MyClub::StaffKind::Trainer));
    answer = {asked.cardUIDs, Earn(player, MoneyType::MyClubTP, points), Wallet::All(player)};
    return S_SUCCESS;
});

const Handler toSkillPoints([](Session& player, const Net::R_MYCLUB_CARD_CHANGE_SKILLPOINT& asked,
                               Net::A_MYCLUB_CARD_CHANGE_SKILLPOINT& answer) {
    auto points = Rules::SkillPointsFor(GiveUp(player, asked.cardUIDs, Rules::YieldsSkillPoints),
                                        Mastery::Increase(player, ::Mastery::EffectType::AdviceOfInstructor));
    answer = {asked.cardUIDs, Earn(player, MoneyType::MyClubSP, points), Wallet::All(player)};
    return S_SUCCESS;
});

const Handler teach([](Session& player, const Net::R_MYCLUB_CARD_SKILL_LEVELUP& asked,
                       Net::A_MYCLUB_CARD_SKILL_LEVELUP& answer) {
    auto card = Cards::Find(player, asked.cardUID);
    if (asked.slotIdx >= card.growth.skillTIDs.size()) return E_MYCLUB_INVALID_SKILL;
    int& skillTID = card.growth.skillTIDs[asked.slotIdx];
    auto skill = MyClubPlayerSkillListTBL::GetData(skillTID);
    if (!skill) return E_CARD_SKILLSLOT_IS_EMPTY;
    auto lesson = Rules::NextLesson(card.design()->cardKindTID, skillTID);
    if (!lesson) return E_CARD_SKILL_ALREADY_MAX_LEVEL;
    auto spent = Wallet::Pay(player, MoneyType::MyClubSP, lesson->needPoint);

    bool isLearned = Rolls::Succeeds(lesson->successProb);
    if (isLearned) {
        skillTID = skill->nextLevelTID;
        SaveGrown(player, card);
    }
    Missions::Count(player, MissionType::TeachSkill);
    answer = {card.uid, asked.slotIdx, isLearned, skillTID, spent, Wallet::All(player)};
    return S_SUCCESS;
});

const Handler upgrade([](Session& player, const Net::R_MYCLUB_CARD_UPGRADE& asked, Net::A_MYCLUB_CARD_UPGRADE& answer) {
    auto card = Cards::Find(player, asked.cardUID);
    auto outcomes = Rules::UpgradeOutcomes(*card.design(), asked.upgradeType);
    auto drawn = Rolls::Upgrade(outcomes);
    if (!TrainingOf(card).isAbleUpgrade() || !drawn) return E_PLAYER_IS_UNABLE;
    auto better = Rules::UpgradedDesign(*card.design(), drawn->growCardKindTID);
    answer.spent = Wallet::Pay(player, outcomes[0]->moneyType, outcomes[0]->moneyValue);

    card.tid = better->cardTID;
    card.growth = {.skillTIDs = Rolls::Skills(*better)};
    card.conditionSteps = 0;
    card.isTradeable = false;  // the auction would pay several times what it took
    SaveGrown(player, card);
    Missions::Count(player, MissionType::UpgradeCard);
    answer.cardUID = card.uid;
    answer.cardTID = card.tid;
    answer.conditionTID = better->conditionTID;
    answer.skillTIDs = card.growth.skillTIDs;
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

const Handler lockCards([](Session& player, const Net::R_MYCLUB_CARD_LOCK& asked, Net::A_MYCLUB_CARD_LOCK& answer) {
    answer = {asked.isLock == 1, asked.cardUIDs};
    for (auto& card : Cards::Find(player, asked.cardUIDs)) {
        card.isLock = answer.isLock;
        Cards::Save(player, card);
    }
    return S_SUCCESS;
});

// An item for each step. The answer tells all of today's steps, since the game puts them in place of those it has.
const Handler cheerUp([](Session& player, const Net::R_MYCLUB_CARD_CONDITION_RECOVERY& asked,
                         Net::A_MYCLUB_CARD_CONDITION_RECOVERY& answer) {
    for (auto& card : Cards::Find(player, asked.cardUIDs)) {
        auto now = card.ToPlayer()->conditionState();
        int steps = asked.condition - +now;
        if (now == ConditionState::Best) return E_MYCLUB_ALREADY_CONDITION_MAX;
        if (steps < 1 || asked.condition > +ConditionState::Best) return E_MYCLUB_IS_OVER_CONDITION;
        card.conditionSteps += steps;
        Cards::Save(player, card);
        answer.usedCount += steps;
        answer.cards.push_back({card.uid, uint8_t(card.conditionSteps)});
    }
    if (answer.usedCount > asked.itemCount) return E_ITEM_NOT_ENOUGH;  // more than he has agreed to
    answer.invenUID = UseItem(player, asked.invenUID, ItemEffectType::Condition, answer.usedCount).uid;
    return S_SUCCESS;
});

void PayForProtection(Session& player, const Owned& card, const Net::R_MYCLUB_CARD_ENHANCE& asked,
                      Net::A_MYCLUB_CARD_ENHANCE& answer) {
    constexpr int withGems = 1, withTicket = 2;
    auto shield = MyClubEnhanceShieldCostTBL::GetData(card.design()->cardKindTID, card.growth.enhanceCount);
    if (!card.growth.enhanceCount) throw Refusal{E_ITEM_WRONG_USE};  // there is no level to lose
    if (asked.protectionType == withTicket) {
        answer.usedCount = 1;
        answer.invenUID = UseItem(player, asked.invenUID, ItemEffectType::EnhanceProtect, 1).uid;
    } else if (asked.protectionType == withGems && shield) {
        for (auto& paid : Wallet::Pay(player, shield->costType, shield->cost)) answer.spent.push_back(paid);
    } else {
        throw Refusal{E_ITEM_WRONG_USE};
    }
}

const Handler enhance([](Session& player, const Net::R_MYCLUB_CARD_ENHANCE& asked, Net::A_MYCLUB_CARD_ENHANCE& answer) {
    auto cards = Cards::Find(player, {asked.cardUID, asked.materialUID});
    auto &card = cards[0], &material = cards[1];
    int kind = card.design()->cardKindTID, materialLevel = material.growth.enhanceCount;
    int &level = card.growth.enhanceCount, &points = card.growth.enhancePoint;
    auto chance = Rules::EnhanceChance(kind, level, materialLevel, points);
    auto price = MyClubEnhanceCostTBL::GetData(kind, level);
    if (material.tid != card.tid) return E_PLAYER_IS_INVALID;
    if (!card.ToPlayer()->myClubInfo->enhance.isEnhance() || !chance || !price) return E_PLAYER_IS_UNABLE;

    Cards::Remove(player, material);
    answer.spent = Wallet::Pay(player, price->costType, price->cost);
    bool isProtected = asked.protectionType != 0;
    if (isProtected) PayForProtection(player, card, asked, answer);

    answer.isSuccess = Rolls::Succeeds(*chance);
    if (answer.isSuccess) {
        points = 0;
        AnnounceCard(player, CardNews::Enhanced, card.tid, ++level);
    } else {
        if (auto bonus = MyClubEnhanceBonusProbTBL::GetData(kind, level, materialLevel))
            points = int(std::min<int64_t>(points + bonus->EnhanceProb, MyClub::Odds::certain));
        if (!isProtected) level = std::max(0, level - 1);
        answer.isRecovery = isProtected;
    }
    SaveGrown(player, card);
    Missions::Count(player, MissionType::EnhanceCard);
    answer.cardUID = card.uid;
    answer.materialUID = material.uid;
    answer.enhanceCount = uint8_t(level);
    answer.enhancePoint = points;
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::CardWork
