#pragma once
#include <optional>

#include "facts/notification/Notification.h"
#include "net/Result.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class DropdownEx;
namespace User {
struct EquipItem;
}

// Where the player looks through his emblems or his lobby skins, and chooses one to wear, to buy or to earn. The box
// only tells its owner what he chose: the owner asks the service.
class LookBoxUI : public UIBase {
public:
    void SetActive(bool value) override;  // shows it filled, or forgets what was chosen
    bool Shuts() override;
    void Apply();

    Action<int> onClickShop;     // with the link to its goods
    Action<int> onClickEquip;    // with the TID to wear; 0 takes the worn one off
    Action<int> onClickAppMove;  // with the place where it is a reward

protected:
    struct Kind {
        int kind = 0, stringTID = 0;
    };
    // One of the box, as its table and the player's account have it now.
    struct Look {
        const User::EquipItem* owned = nullptr;
        bool isWorn = false, isUnLock = true, isReward = false;
        int shopLink = 0, appMove = 0;
    };
    virtual Notification::Type newsType() const { return {}; }
    virtual std::vector<Kind> Kinds() const { return {}; }
    virtual std::vector<int> Listed(int kind) const { return {}; }
    virtual std::optional<Look> Find(int TID) const { return {}; }  // none without a row
    virtual void ApplyList(const std::vector<int>& TIDs) {}
    virtual void ApplyDetails(const Look& look) {}  // of the chosen one
    virtual void ShowExpireTime(std::string_view text) {}

    static void Open(const Ref<LookBoxUI>& box, Action<int> onShop, Action<int> onEquip);
    void OnSelectItem(int TID) { ApplySelectItem(TID); }
    void OnCreated() override;
    void OnFrame() override;

    int selectTID = 0;
    int selectFilterIndex = 0;

private:
    void Reset();
    void OnBought();
    void TellNews();
    void ApplyFilter();
    void ApplySelectItem(int TID);
    void ApplyExpireTime(const User::EquipItem* owned);
    void SetButtonName(const Look& look);

    void OnClickModifyKindFiltter(int index);
    void OnClickActionButton();
    void OnClickEquip(int TID);
    void OnClickClose() { Shuts(); }

    Ref<DropdownEx> dropdown_Kind;
    Ref<Button> btnEquip;
    int filterType = 0;
    int64_t shownSecond = 0;  // that was left of the chosen one

    FIELDS(UIBase, dropdown_Kind, btnEquip)
    METHODS(OnClickModifyKindFiltter, OnClickActionButton, OnClickClose)
};
