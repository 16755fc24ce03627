#include "lobby/shop/packs/ViewFX.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerDefineTendencyTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cardviews/lineup/LineupOfferUI.h"
#include "cardviews/skills/SkillUI.h"
#include "lobby/shop/packs/CardItem.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Packs.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitStatUI.h"

COMPONENT(Shop::ViewFX)

namespace Shop {
void ViewFX::Enter() {
    BaseFX::Enter();
    isEnd = false;
    AppSound::PlayUISound(UIEffectSound::CardSE);
    auto card = currentCard();
    ui_Card->Apply(card);
    ui_LineupOffer->SetActive(false);
    ShowName(*card);
    ShowStats(card);
    for (size_t slot = 0; slot < ui_Skills.size(); ++slot)
        ui_Skills[slot]->Apply(card->myClubInfo ? card->myClubInfo->attribute.lst.at(slot) : MyClub::Attribute());
    ShowTendency(*card);
}

void ViewFX::ShowName(const PlayerBase& card) {
    using namespace Manage::Utility;
    UIUtil::SetText(label_Name, card.name());
    UIUtil::SetText(label_Team, Texts::teamAndPosition, card.year(), GetTeamName(card.teamTID(), false, false),
                    GetPositionName(card.mainPosition()));
}

void ViewFX::ShowStats(const Shared<PlayerBase>& card) {
    using enum UnitEnum::PlayerStat;
    constexpr std::array ofPitcher{P_BallPower, P_Mental, P_Control, P_Stamina, D_Defense, D_Throw};
    constexpr std::array ofBatter{B_Contact, B_Power, B_BattingEye, B_RunningSpeed, D_Defense, D_Throw};
    for (int place = 0; auto stat : card->isPitcher() ? ofPitcher : ofBatter)
        UnitStatUI::SetItemType(unit_Stat, place++, stat);
    unit_Stat->Apply(card, UnitEnum::Length::Full);
}

void ViewFX::ShowTendency(const PlayerBase& card) {
    auto tendency = PlayerDefineTendencyTBL::GetData(card.playerData()->tendency[0]);
    go_Tendency->SetActive(bool(tendency));
    if (tendency) UIUtil::SetText(label_TendencyName, tendency->name);
}

void ViewFX::OnSkipable() {
    isEnd = isOnlyCard();
    ui_LineupOffer->SetActive(true);
    ui_LineupOffer->Apply({currentCard()});
}

void ViewFX::OnClickNext() { isOnlyCard() ? ui->ClosePopup() : OnNextOpen(); }
}  // namespace Shop
