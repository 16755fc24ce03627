#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class Dropdown;
class Image;
class LookItemUI;
class Text;
class UnitScrollRectUI;
struct Sprite;
namespace User {
struct EquipBase;
}

// Where the player looks through his emblems or his lobby skins, and wears, buys or earns one.
class LookBoxUI : public UIBase {
public:
    void Init() override;
    bool Shuts() override;

protected:
    // Something in the box, as its table and the player's account tell it.
    struct Look {
        int TID = 0;
        std::string name, description;
        Shared<Sprite> icon, picture;
        int shopLink = 0, appMove = 0;  // without a place in the shop, it is a reward
        bool isLocked = false;
        const User::EquipBase* owned = nullptr;
    };
    virtual std::vector<int> Kinds() const { return {}; }
    virtual std::string KindName(int kind) const { return {}; }
    virtual std::vector<Look> List(int kind) const { return {}; }  // the worn one first
    virtual int Worn() const { return 0; }
    virtual void Wear(int TID) {}
    virtual void TellNews() {}

    void Apply();
    static void ShowNews(int type);
    void OnFrame() override { ShowTime(); }

private:
    void ApplyFilter();
    void Select(int index);
    void ShowTime();
    void ShowButton(const Look& look);
    void OnClickModifyKindFiltter(int index);
    void OnClickActionButton();
    void OnClickClose() { Shuts(); }

    Ref<Image> imgSelect;
    Ref<Text> txtName, txtDescription, txtExpireTime;
    Ref<UnitScrollRectUI> scroll;
    Ref<Dropdown> dropdown_Kind;
    Ref<Button> btnEquip;
    Ref<SceneObject> equippedMark;
    std::vector<Look> looks;
    int selected = 0;

    FIELDS(UIBase, imgSelect, txtName, txtDescription, txtExpireTime, scroll, dropdown_Kind, btnEquip, equippedMark)
    METHODS(OnClickModifyKindFiltter, OnClickActionButton, OnClickClose)
};
