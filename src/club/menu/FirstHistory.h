#pragma once
#include "facts/market/auction/AuctionManager.h"
#include "ui/UIBase.h"

class CardPlace;
class Text;
class UILabel;
class UISprite;

namespace MyClub {
// The first of the player's dealings at the auction, and how long it still takes.
class FirstHistory : public UIBase {
public:
    NESTED_ENUM(Type, Regist, Bid)  // what he sells, what he bids for

    void Set(const AuctionList& dealings);

protected:
    void OnFrame() override;

private:
    void SetTimer();
    std::string TimerText(SellState state) const;

    Type type = Type::Regist;
    AuctionGoods goods;
    int64_t shownSeconds = 0;

    Ref<CardPlace> cardRoot;
    Ref<SceneObject> image_EmptyProfile;
    Ref<Text> text_Title;
    Ref<UILabel> text_Timer;
    Ref<UISprite> image_Timer;

    FIELDS(UIBase, type, cardRoot, image_EmptyProfile, text_Title, text_Timer, image_Timer)
};
}  // namespace MyClub
