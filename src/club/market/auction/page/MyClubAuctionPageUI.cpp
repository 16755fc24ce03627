#include "club/market/auction/page/MyClubAuctionPageUI.h"

#include "club/market/auction/page/MyClubAuctionRefreshButtonUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/style/UILabel.h"

COMPONENT(MyClubAuctionPageUI)

void MyClubAuctionPageUI::Init() {
    for (auto& place : uiGoodsList) {
        place->onRegist = Bind(this, [this] { onRegist(); });
        place->onGoodsAction = Bind(this, [this](const Goods& goods) { onGoodsAction(goods); });
        place->onGoodsExpire = Bind(this, [this](const Goods& goods) { onGoodsExpire(goods); });
        place->onClickInterest = Bind(this, [this](const Shared<PlayerBase>& card) { onClickInterest(card); });
        place->onCardLongPress = Bind(this, [this](const Shared<PlayerBase>& card) { onCardLongPress(card); });
    }
    uiRefresh->Init();
    uiRefresh->onClickRefresh = Bind(this, [this] { onRefresh(); });
}

void MyClubAuctionPageUI::SetRecord(int stringID, std::string_view icon) {
    UIUtil::SetButtonName(button_Record, stringID);
    UIUtil::SetImage(image_Record, "Icons", icon);
}

void MyClubAuctionPageUI::SetCount(int titleStringID, int remain, int most) {
    using enum ColorUnit::State;
    UIUtil::SetActive(go_Count, true);
    UIUtil::SetText(text_Title, titleStringID);
    UIUtil::SetText(text_Count, "{0}/{1}", remain, most);
    text_Count->SetColorOption(remain == most ? Custom0 : remain > 0 ? Custom1 : Custom2);
}

void MyClubAuctionPageUI::SetPage(int page, int pages) {
    currPage = page;
    UIUtil::SetText(text_Page, "{0}/{1}", page, pages);
    UIUtil::SetButtonEnabled(button_Prev, page > 1);
    UIUtil::SetButtonEnabled(button_Next, page < pages);
}

void MyClubAuctionPageUI::SetGoodsList(std::span<const Goods> page, Type type) {
    UIUtil::SetActive(button_ToMarket, type != Type::Recruit);
    for (size_t i = 0; i < uiGoodsList.size(); ++i) {
        if (i < page.size())
            uiGoodsList[i]->Apply(page[i], type);
        else if (type == Type::Regist)
            uiGoodsList[i]->SetRegist();
        else
            uiGoodsList[i]->SetEmpty();
    }
}

void MyClubAuctionPageUI::SetEmpty(int stringID) {
    UIUtil::SetActive(go_Empty, stringID != 0);
    UIUtil::SetText(text_Empty, stringID);
}

void MyClubAuctionPageUI::OnClickRecord() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickRecord();
}

void MyClubAuctionPageUI::OnClickToMarket() {
    constexpr int market = 10030100;
    AppSound::PlayUISound(UIEffectSound::Ok);
    AppMove::Action(market);
}
