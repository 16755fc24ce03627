#include "club/growth/points/MyClubPromoteChangeUI.h"

#include <algorithm>

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/growth/PointTables.h"
#include "club/growth/points/MyClubPromoteTrainerUI.h"
#include "club/market/auction/AuctionUtility.h"
#include "facts/club/PromoteUtility.h"
#include "facts/club/staff/TeamStaff.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/market/auction/AuctionRules.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/PointChange.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteChangeUI)
COMPONENT(KindSlotUI)

// What he could ask at least for those that may be sold.
static int64_t MarketPrice(const PlayerList& cards) {
    if (ContentsLock::IsLock(ContentsID::auction)) return 0;
    int64_t price = 0;
    for (auto& card : MyClub::Utility::GetAuctionRegistable(cards))
        if (card->cardTradeable && !card->isLock) price += MyClub::Utility::GetAuctionRegistMinPrice(card.get());
    return price;
}

void MyClubPromoteChangeUI::Init() {
    for (auto& slot : uiSlots) slot->button->onClick.Add(Bind(this, [this, slot] { OnClickSlot(*slot); }));
}

void MyClubPromoteChangeUI::Apply(bool forTraining) {
    struct Look {
        int desc, owned, gained, button;
        const char* icon;
    };
    constexpr Look training{Texts::aboutTrainingPoints, Texts::trainingPointsOwned, Texts::trainingPointsOfPicked,
                            Texts::getTrainingPoints, "ItemIcon/training-kit"};
    constexpr Look skills{Texts::aboutSkillPoints, Texts::skillPointsOwned, Texts::skillPointsOfPicked,
                          Texts::getSkillPoints, "ItemIcon/skill-book"};
    isTP = forTraining;
    auto& look = isTP ? training : skills;
    UIUtil::SetText(text_Desc, look.desc);
    UIUtil::SetText(text_CurTitle, look.owned);
    UIUtil::SetText(text_GetTitle, look.gained);
    UIUtil::SetButtonName(button_Get, look.button);
    UIUtil::SetImage(image_Point, Assets::Load<Sprite>(look.icon));

    auto rows = MyClubPointChangeTBL::GetDatas();
    for (size_t i = 0; i < uiSlots.size(); ++i) uiSlots[i]->Apply(i < rows.size() ? &rows[i] : nullptr);
    Refresh_Point();
    Refresh({});
}

void MyClubPromoteChangeUI::Refresh_Point() {
    UIUtil::SetText(text_CurPoint, "{0:n0}", isTP ? UserInfo::Inst().myClubTP() : UserInfo::Inst().myClubSP());
}

void MyClubPromoteChangeUI::Refresh(const PlayerList& cards) {
    if (isTP) {
        auto* trainer = MyClubPromoteTrainerUI::Hired();
        auto yield = MyClub::Utility::CalcAddTrainingPoint(cards, trainer ? trainer->rate() : 0);
        minPoint = trainer ? yield.addMinTP : yield.minTP;
        maxPoint = trainer ? yield.addMaxTP : yield.maxTP;
    } else {
        minPoint = maxPoint = MyClub::Utility::CalcAddSkillPoint(cards);
    }
    UIUtil::SetText(text_GetPoint, maxPoint <= 0 ? "-" : isTP ? "{0:n0} – {1:n0}" : "{0:n0}", minPoint, maxPoint);
    const int64_t price = MarketPrice(cards);
    UIUtil::SetText(text_Picked,
                    cards.empty() ? Texts::pickCardsToGiveUp
                    : price       ? Texts::cardsPickedAndTheirPrice
                                  : Texts::soManyCardsPicked,
                    cards.size(), price);
    UIUtil::SetButtonEnabled(button_Get, maxPoint > 0);
    for (auto& slot : uiSlots) slot->Refresh(cards);
}

void MyClubPromoteChangeUI::OnClickSlot(KindSlotUI& slot) {
    slot.isSel = !slot.isSel;
    AppSound::PlayUISound(slot.isSel ? UIEffectSound::Select : UIEffectSound::UnSelect);
    onSelectSlot(*slot.data, slot.isSel);
}

void MyClubPromoteChangeUI::OnClickChange() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onPointChange(minPoint, maxPoint);
}

void KindSlotUI::Apply(Row<MyClubPointChangeData> row) {
    data = row;
    isSel = false;
    object().SetActive(bool(row));
    if (!row) return;
    UIUtil::SetText(text_Name, row->stringID);
    bool isKind = row->type == MyClubPointChangeData::Type::CardKind;
    UIUtil::SetActive(image_Kind, isKind);
    if (isKind) UIUtil::SetImage(image_Kind, Assets::Load<Sprite>(Format("MyClub/grade-{0}", row->valueMin)));
}

void KindSlotUI::Refresh(const PlayerList& cards) {
    if (!data) return;
    if (cards.empty()) isSel = false;
    auto count = std::ranges::count_if(cards, [this](auto& card) { return data->Covers(card->cardKindTID()); });
    UIUtil::SetActive(image_Select, isSel);
    UIUtil::SetText(text_Count, isSel && count > 0 ? "{0}" : "-", count);
}
