#include "lobby/profile/looks/LookBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Notices.h"
#include "protocol/packets/ShopPackets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Looks.h"
#include "texts/String.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/controls/DropdownEx.h"
#include "ui/notification/NotificationMsgUI.h"

COMPONENT(LookBoxUI)

namespace {
constexpr int defaultTID = 0;

int64_t SecondsLeft(const User::EquipItem* owned) {
    return owned && owned->isRunning() ? int64_t(owned->expireTimer.totalSeconds()) : 0;
}
}  // namespace

void LookBoxUI::Open(const Ref<LookBoxUI>& box, Action<int> onShop, Action<int> onEquip) {
    if (!box) return;
    box->onClickShop = std::move(onShop);
    box->onClickEquip = std::move(onEquip);
    box->onClickAppMove = [box](int moveID) {
        box->SetActive(false);
        AppMove::Action(moveID);
    };
    box->SetActive(true);
}

void LookBoxUI::OnCreated() {
    Follow(this, &LookBoxUI::Apply, UserInfo::changed, User::SkinManager::changed);
    // The service looks for what has run out when it hears that the box is entered.
    Follow(this, &LookBoxUI::TellNews, Notification::Instance::changed);
    DataGlobalProtocol::Received(Net::A_SHOP_BUY::id).Add(Bind(this, [this](const Net::Result& result) {
        if (result.isOK()) OnBought();
    }));
}

void LookBoxUI::SetActive(bool value) {
    UIBase::SetActive(value);
    if (!value) return Reset();
    Apply();
}

bool LookBoxUI::Shuts() {
    if (!isActive()) return false;
    SetActive(false);
    return true;
}

void LookBoxUI::Reset() {
    selectTID = selectFilterIndex = 0;
    dropdown_Kind->SetValue(0);
}

void LookBoxUI::OnFrame() {
    if (auto look = Find(selectTID); look && SecondsLeft(look->owned) != shownSecond) ApplyExpireTime(look->owned);
}

void LookBoxUI::Apply() {
    if (!isActive()) return;
    TellNews();
    ApplyFilter();
    auto TIDs = Listed(filterType);
    bool staysChosen = selectTID != defaultTID && std::ranges::find(TIDs, selectTID) != TIDs.end();
    ApplySelectItem(staysChosen ? selectTID : TIDs.empty() ? defaultTID : TIDs[0]);
    ApplyList(TIDs);
}

// Then he begins with the first again, if it is his.
void LookBoxUI::OnBought() {
    const auto TIDs = Listed(filterType);
    if (!TIDs.empty() && Find(TIDs.front())->owned) selectTID = defaultTID;
    Apply();
}

void LookBoxUI::TellNews() {
    auto& news = *DataCenter::Inst::notificationMgr;
    if (!isActive() || !news.IsValid(newsType())) return;
    NotificationMsgUI::Open(newsType());
    news.ForceExpire(newsType());
    news.Refresh();
    Net::GProtocol::OnSend_N_GAMENOTI_UPDATE(newsType());
}

void LookBoxUI::ApplyFilter() {
    auto kinds = Kinds();
    std::vector<std::string> names;
    for (auto& kind : kinds) names.push_back(Manage::Utility::GetString(kind.stringTID));
    dropdown_Kind->SetOptions(names);
    if (size_t(selectFilterIndex) < kinds.size()) filterType = kinds[size_t(selectFilterIndex)].kind;
}

void LookBoxUI::OnClickModifyKindFiltter(int index) {
    selectFilterIndex = index;
    selectTID = 0;
    Apply();
}

void LookBoxUI::ApplySelectItem(int TID) {
    selectTID = TID;
    auto look = Find(TID);
    if (!look) return;
    ApplyDetails(*look);
    ApplyExpireTime(look->owned);
    SetButtonName(*look);
}

void LookBoxUI::ApplyExpireTime(const User::EquipItem* owned) {
    using namespace Manage::Utility;
    shownSecond = SecondsLeft(owned);
    if (!owned)
        ShowExpireTime(GetString(Texts::notYoursYet));
    else if (!owned->isPeriod)
        ShowExpireTime(GetString(Texts::forGood));
    else
        ShowExpireTime(owned->isUsed ? ToExpireTimerString(owned->expireTimer) : ToTimeString(owned->expireHour, true));
}

void LookBoxUI::SetButtonName(const Look& look) {
    if (selectTID == defaultTID || look.isWorn)
        UIUtil::SetButtonName(btnEquip, Texts::takeItOff);
    else if (look.owned)
        UIUtil::SetButtonName(btnEquip, Texts::wearIt);
    else
        UIUtil::SetButtonName(btnEquip, look.isReward ? Texts::howToGetIt : Texts::buyIt);
    UIUtil::SetButtonEnabled(btnEquip, selectTID != defaultTID && (look.owned || look.isUnLock));
}

void LookBoxUI::OnClickActionButton() {
    auto look = Find(selectTID);
    if (!look) return;
    if (look->owned)
        OnClickEquip(look->isWorn ? defaultTID : selectTID);
    else if (look->isReward)
        onClickAppMove(look->appMove);
    else
        onClickShop(look->shopLink);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void LookBoxUI::OnClickEquip(int TID) {
    onClickEquip(TID);
    SetActive(false);
}
