#pragma once
#include "protocol/packets/AuctionPackets.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class PlayerBase;
class Text;
class UnitCardUI;

// The card of a week's ranking, or an empty place.
class AuctionHotIssueSlotUI : public UIBase {
public:
    using Ranked = Net::A_AUCTION_HOT_ISSUE_PLAYER::Player;

    void Apply(const Ranked& ranked);

    Action<Shared<PlayerBase>> onCardLongPress;

private:
    Ref<Text> text_Title, text_Detail;
    Ref<UnitCardUI> uiCard;
    Ref<SceneObject> go_Empty;

    FIELDS(UIBase, text_Title, text_Detail, uiCard, go_Empty)
};

// A week's page. The arrows, or a finger drawn across, lead to the next one.
class MyClubAuctionHotIssueSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Net::A_AUCTION_HOT_ISSUE_PLAYER& week);

    Action<> onPrevPage, onNextPage;
    Action<Shared<PlayerBase>> onCardLongPress;

private:
    void OnClickPrevious();
    void OnClickNext();

    std::vector<Ref<AuctionHotIssueSlotUI>> auctionHotIssueSlotUIs;
    Ref<Button> button_Previous, button_Next;
    Ref<Text> text_Period, text_Desc;

    FIELDS(UIBase, auctionHotIssueSlotUIs, button_Previous, button_Next, text_Period, text_Desc)
    METHODS(OnClickPrevious, OnClickNext)
};
