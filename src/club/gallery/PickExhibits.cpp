#include "cardviews/card/PlayerCard.h"
#include "cardviews/select/SmallCardListBoxUI.h"
#include "club/condition/MyClubConditionUpBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/ui/Selectable.h"
#include "texts/CardPicks.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/gallery/ClubGallery.h"

namespace {
PlayerList SpareCards() { return DataCenter::Inst::myClubMgr->roster->GetInvenPlayers(); }

void PickThreeCards(const Ref<SceneObject>&) {
    auto tell = [](const PlayerList& picked) {
        std::string names;
        for (auto& card : picked) names += card->name() + "\n";
        MessageBoxUI::Open(MsgType::Ok, names);
    };
    SmallCardListBoxUI::Open({.titleNo = Texts::pickCards,
                              .okNo = Texts::take,
                              .errorTitleNo = Texts::pickCards,
                              .errorMsgNo = Texts::threeAreEnough,
                              .countMsgNo = Texts::leftToPick,
                              .emptyMsgNo = Texts::noCardPlaysThere,
                              .selectCount = 3,
                              .isSortDesc = true,
                              .isMyPlayer = true,
                              .lstPlayerBase = SpareCards(),
                              .onOk = tell});
}

void ShowRisingCards(const Ref<SceneObject>& stage) {
    auto hand = Stage::Clone(*UIResc("Gallery", "RisingCards").GetObject(), stage.get()).GetBelow<ToggleGroup>();
    PlayerList spare = SpareCards();
    for (size_t i = 0; auto& place : hand->object().children())
        place->GetBelow<PlayerCard_Normal>()->SetPlayer(spare.at(i++));
}

const bool picksShown[] = {ClubGallery::Add("Pick", PickThreeCards), ClubGallery::Add("Rising", ShowRisingCards),
                           ClubGallery::Add("Condition", [](auto&) { MyClubConditionUpBoxUI::Open(); })};
}  // namespace
