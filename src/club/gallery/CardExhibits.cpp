#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/gallery/ClubGallery.h"

namespace {
constexpr int grades = 6;

// A card of that grade, on which its club has worked more the better it is.
Shared<PlayerBase> GrownCard(int grade, bool isPitcher = false) {
    for (auto& design : PlayerTBL::GetDatas()) {
        if (design.cardKindTID != grade || PlayerDefinePositionIdTBL::IsPitcher(design.mainposition) != isPitcher)
            continue;
        auto card = PlayerFactory::BuildNewCard(design.cardTID);
        card->MyClubInfoInit();
        card->ApplyCondition(grade + 1, grade % 2, 4);
        MyClubInfo& club = *card->myClubInfo;
        club.training.Build(0, std::min(grade * grade - 1, club.training.maxCount()));
        club.enhance.Build(std::max(2 * grade - 4, 0), 0);
        card->MyClubAddStat(MyClub::PlayerStatus::Enhance, club.enhance.GetStat());
        auto skills = MyClubPlayerSkillListTBL::GetDatas();
        for (int slot = 0; slot < grade / 2; ++slot) club.attribute.Build(slot, skills[size_t(slot) * 5].tID);
        card->MyClubAddStat(MyClub::PlayerStatus::Attribute, club.attribute.GetStat());
        return card;
    }
    return {};
}

void ShowStates(const Ref<SceneObject>& stage) {
    using State = void (*)(PlayerCard_Normal&);
    constexpr State states[] = {[](PlayerCard_Normal& card) { card.SetSelected(true); },
                                [](PlayerCard_Normal& card) { card.SetCompared(true); },
                                [](PlayerCard_Normal& card) { card.SetNewCardTag(true); },
                                [](PlayerCard_Normal& card) { card.SetLockFlag(true); },
                                [](PlayerCard_Normal& card) { card.SetTrainingTag(true); },
                                [](PlayerCard_Normal& card) { card.SetUpgradeTag(true); },
                                [](PlayerCard_Normal& card) { card.SetDimmed(true); },
                                [](PlayerCard_Normal& card) { card.SetBand("Over limit"); },
                                [](PlayerCard_Normal& card) { card.SetEmpty("Add player"); }};
    auto openDetail = [](const Shared<PlayerBase>& card) {
        PlayerDetailBoxUI::Open({.isMyPlayer = true, .pBase = card});
    };
    for (int grade = 1; grade <= grades; ++grade) {
        auto large = Card::Utility::CreatePlayerCard_Detail(GrownCard(grade), stage);
        large->rectTransform()->SetPosition({(float(grade) - 3.5f) * 207, 120});
        large->SetPressCard(openDetail);
    }
    for (int place = 0; State state : states) {
        auto small = Card::Utility::CreatePlayerCard_Normal(GrownCard(place % grades + 1, true), stage);
        small->rectTransform()->SetPosition({float(place++ - 4) * 139, -170});
        small->onLongPress.Set(openDetail);
        state(*small);
    }
}

const bool showsCards[] = {
    ClubGallery::Add("Cards", ShowStates),
    ClubGallery::Add("Batter", [](auto&) { PlayerDetailBoxUI::Open({.isMyPlayer = true, .pBase = GrownCard(5)}); }),
    ClubGallery::Add("Pitcher",
                     [](auto&) { PlayerDetailBoxUI::Open({.isMyPlayer = true, .pBase = GrownCard(2, true)}); }),
    ClubGallery::Add("Stranger", [](auto&) {
        PlayerDetailBoxUI::Open({.pBase = PlayerFactory::BuildNewCard(PlayerTBL::GetDatas().front().cardTID)});
    })};
}  // namespace
