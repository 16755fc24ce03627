#pragma once
#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/growth/GrowthRules.h"
#include "cards/growth/MyClubTutoringTBL.h"
#include "cards/growth/UpgradeTables.h"
#include "facts/club/BuffManager.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/coach/CoachRules.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "facts/club/equipment/TeamOption.h"
#include "net/Request.h"
#include "protocol/club/Cards.h"
#include "protocol/club/Lineup.h"
#include "protocol/club/Staff.h"
#include "protocol/club/TeamDecks.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/StaffPackets.h"
#include "protocol/packets/TeamDeckPackets.h"
#include "tools/years/Visits.h"

namespace Years {
// The work on his own players: whom he lines up, trains, teaches, enhances and upgrades, and who coaches them.
struct WithGrowing : WithVisits {
    using WithVisits::WithVisits;

    void LineUp() {
        ASSERT_TRUE(Reload());
        LineupOptimizer::Lineup lineup;
        std::vector<int> farm;
        if (!LineupOptimizer::AllOptimize(lineup, farm, roster().GetPlayers(), roster().GetSubRosterPlayers(), true))
            return;
        Net::GProtocol::OnSend_R_MYCLUB_LINEUP_AUTOSETTING(lineup, farm);
        if (!Answered(Net::A_MYCLUB_LINEUP_AUTOSETTING::id)) return;
        ASSERT_TRUE(Reload());
    }

    // All that his points and gold allow, the best players first.
    void Grow() {
        ASSERT_TRUE(Reload());
        auto cards = roster().GetMainRosterPlayers();
        std::ranges::sort(cards, std::greater(), [](auto& card) { return card->overall(); });
        for (auto& card : cards) {
            if (person.Tries(Way::Train)) Train(*card);
            if (person.Tries(Way::Teach)) Teach(*card);
            if (dayNumber % person.daysPerEnhancing) continue;
            if (person.Tries(Way::Enhance)) Booked("enhancing", [&] { Enhance(*card); });
            if (person.Tries(Way::Upgrade)) Booked("upgrades", [&] { Upgrade(*card); });
        }
    }

    void EquipDecks() {
        if (!person.Tries(Way::Decks)) return;
        if (Money(MoneyType::Cash) >= 340 && !ThirdDeck()) {
            Net::GProtocol::OnSend_R_MYCLUB_TEAMDECK_SLOT_EXTEND(3);
            Answered(Net::A_MYCLUB_TEAMDECK_SLOT_EXTEND::id);
        }
        ASSERT_TRUE(Reload());
        for (int slot = 1; slot <= 3; ++slot) {
            const int best = BestDeck();
            if (!best) return;
            if (store.Value<int>("SELECT deck FROM deckSlot WHERE account = ? AND slot = ?", account(), slot)
                    .value_or(0))
                continue;
            Net::GProtocol::OnSend_R_MYCLUB_TEAMDECK_EQUIP(slot, best);
            Answered(Net::A_MYCLUB_TEAMDECK_EQUIP::id);
        }
    }

    // Hires the first who can be paid, and keeps him until he has gold to look for a better one.
    void HireCoach() {
        using enum MyClub::RecruitType;
        constexpr int64_t comfortable = 100'000;
        constexpr int drawsOfADay = 5;
        if (!person.Tries(Way::Coach)) return;
        ASSERT_TRUE(Reload());
        Booked("coach", [&] {
            if (!coach().isValid()) return DrawCoach(Recruit);
            if (coach().isExpire()) return RenewCoach();
            for (int draws = 0; draws < drawsOfADay && gold() > comfortable && !coach().isSpecial(); ++draws)
                DrawCoach(Change);
        });
    }

    // Cards that nobody needs: the inventory's, but for copies of those who play.
    PlayerList Spare() {
        auto cards = roster().GetInvenPlayers();
        std::erase_if(cards, [&](auto& card) {
            return card->isLock || roster().FindCardByTID(card->cardTID(), RosterType::Lineup);
        });
        return cards;
    }
    // The weakest of them become points: skill points one day, training points the next.
    void GiveUpSpare(size_t keep) {
        ASSERT_TRUE(Reload());
        auto cards = Spare();
        std::ranges::sort(cards, {}, [](auto& card) { return card->overall(); });
        for (size_t i = 0; i + keep < cards.size(); ++i) GiveUp(cards[i]->cardUID);
    }
    bool areSkillsNext() const { return dayNumber % 2; }
    void GiveUp(int cardUID) {
        if (areSkillsNext()) {
            Request(Net::R_MYCLUB_CARD_CHANGE_SKILLPOINT{{cardUID}});
            Answered(Net::A_MYCLUB_CARD_CHANGE_SKILLPOINT::id);
        } else {
            Request(Net::R_MYCLUB_CARD_CHANGE_TRAINING{{cardUID}});
            Answered(Net::A_MYCLUB_CARD_CHANGE_TRAINING::id);
        }
    }

    // The cheapest upgrade that somebody is ready for; 0 without one.
    int64_t NextUpgrade() {
        int64_t least = 0;
        for (auto& card : roster().GetMainRosterPlayers())
            if (person.Tries(Way::Upgrade) && GainsByUpgrade(*card)) {
                const int64_t price = UpgradesOf(*card)[0]->moneyValue;
                least = least ? std::min(least, price) : price;
            }
        return least;
    }

private:
    static MyClub::TeamHeadCoach& coach() { return club().teamOption->headCoach; }
    Row<MyClubHeadCoachCostData> PriceOfCoach(MyClub::RecruitType type, int grade) {
        auto price = MyClubHeadCoachCostTBL::GetNextStepData(type, coach().GetRecruitStep(type), grade);
        return price && price->costValue <= gold() ? price : nullptr;
    }
    void RenewCoach() {
        auto price = PriceOfCoach(MyClub::RecruitType::Contract, coach().coachInfo->grade);
        if (!price) return;
        Net::GProtocol::OnSend_R_MYCLUB_HEADCOACH_RENEWAL(price->TID, 0);
        Answered(Net::A_MYCLUB_HEADCOACH_RERECRUIT::id);
    }
    // Signs him if he adds more to the lineup than the one under contract.
    void DrawCoach(MyClub::RecruitType type) {
        auto price = PriceOfCoach(type, MyClubHeadCoachCostTBL::anyGrade);
        if (!price) return;
        Net::GProtocol::OnSend_R_MYCLUB_HEADCOACH_RECRUIT(price->TID, 0);
        if (!Answered(Net::A_MYCLUB_HEADCOACH_RECRUIT::id)) return;
        const int drawn = store.Value<int>("SELECT tid FROM coachCandidate WHERE account = ?", account()).value_or(0);
        const bool isBetter = AddedBy(MyClubHeadCoachKindTBL::GetData(drawn)) > AddedBy(coach().coachInfo);
        Net::GProtocol::OnSend_R_MYCLUB_HEADCOACH_RECRUIT_DECIDE(isBetter, price->TID, drawn);
        if (Answered(Net::A_MYCLUB_HEADCOACH_RECRUIT_DECIDE::id)) Reload();
    }
    static int AddedBy(Row<MyClubHeadCoachKindData> kind) {
        int sum = 0;
        for (auto& card : roster().GetMainRosterPlayers())
            if (auto bonus = kind ? MyClub::CoachRules::GetBonus(*kind, *card) : nullptr)
                for (int stat : bonus->addStat) sum += stat;
        return sum;
    }

    static std::vector<Row<MyClubPromoteData>> UpgradesOf(const PlayerBase& card) {
        return MyClub::Growth::UpgradeOutcomes(*card.playerData(), MyClubPromoteData::normal);
    }
    // The club's work on the old card is lost, so the new one must be better than that.
    static bool GainsByUpgrade(const PlayerBase& card) {
        if (!card.myClubInfo->isAbleUpgrade()) return false;
        auto better = MyClub::Growth::UpgradedDesign(*card.playerData(), UpgradesOf(card).at(0)->growCardKindTID);
        return PlayerFactory::BuildNewCard(better->cardTID)->overall() > card.overall();
    }
    void Train(PlayerBase& card) {
        auto& training = card.myClubInfo->training;
        for (int turns = 0; turns < 12; ++turns) {
            if (training.isAbleExpUp() && training.missingExp() <= Money(MoneyType::MyClubTP)) {
                Net::GProtocol::OnSend_R_MYCLUB_CARD_EXPUP(card.cardUID);
                Answered(Net::A_MYCLUB_CARD_EXPUP::id);
            }
            if (!card.myClubInfo->isAbleTraining()) return;
            Request(Net::R_MYCLUB_CARD_TRAINING{card.cardUID, 1, +PlayerStat::Max, +PlayerDetailStat::Max});
            if (!Answered(Net::A_MYCLUB_CARD_TRAINING::id)) return;
        }
    }
    void Teach(PlayerBase& card) {
        for (int slot = 0; slot < 3; ++slot)
            for (int turns = 0; turns < 6; ++turns) {
                auto lesson = MyClub::Growth::NextLesson(card.cardKindTID(), card.myClubInfo->attribute[slot].tID);
                if (!lesson || lesson->needPoint > Money(MoneyType::MyClubSP)) break;
                Request(Net::R_MYCLUB_CARD_SKILL_LEVELUP{card.cardUID, uint8_t(slot)});
                if (!Answered(Net::A_MYCLUB_CARD_SKILL_LEVELUP::id)) break;
            }
    }
    void Enhance(PlayerBase& card) {
        auto copies = roster().GetInvenPlayers();
        auto copy = std::ranges::find(copies, card.cardTID(), [](auto& each) { return each->cardTID(); });
        if (copy == copies.end() || !card.myClubInfo->enhance.isEnhance()) return;
        Request(Net::R_MYCLUB_CARD_ENHANCE{card.cardUID, (*copy)->cardUID});
        Answered(Net::A_MYCLUB_CARD_ENHANCE::id);
    }
    void Upgrade(PlayerBase& card) {
        if (!GainsByUpgrade(card)) return;
        Request(Net::R_MYCLUB_CARD_UPGRADE{card.cardUID, MyClubPromoteData::normal});
        Answered(Net::A_MYCLUB_CARD_UPGRADE::id);
    }

    int ThirdDeck() {
        return store.Value<int>("SELECT isBought FROM deckSlot WHERE account = ? AND slot = 3", account()).value_or(0);
    }
    // What adds most to the whole club.
    static int BestDeck() {
        int best = 0, most = 0;
        for (auto& deck : BuffManager::Decks().storage.items) {
            if (!deck.isSatisfied || deck.isEquip()) continue;
            int sum = 0;
            for (int stat = 0; stat < +PlayerDetailStat::Max; ++stat)
                sum += deck.statUnit()->Get(PlayerDetailStat(stat)) * int(deck.targetPlayers.size());
            if (sum > most) {
                most = sum;
                best = deck.TID();
            }
        }
        return best;
    }
};
}  // namespace Years
