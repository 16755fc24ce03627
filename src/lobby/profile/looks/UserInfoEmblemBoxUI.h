#pragma once
#include "lobby/profile/looks/LookBoxUI.h"
#include "runtime/object/Record.h"

class Image;
class Text;
class UILabel;
class UISprite;
class UnitScrollRectUI;

// The player's box of emblems. An owner that wants it as a page of its own makes it from RESC_ID.
class UserInfoEmblemBoxUI : public LookBoxUI {
public:
    static constexpr int RESC_ID = 15001;

    // Whose the chosen emblem is.
    class SelectItemStateUI : public Record {
    public:
        void SetStateEquip() const { ShowEquipLabel(true); }
        void SetStateNoneEquip() const;
        void SetStateUnLock(std::string_view howToGetIt) const;
        void SetStateLock() const;

    private:
        void ShowEquipLabel(bool isShown) const;

        Ref<UISprite> sprite_EquipLabel, sprite_StateBG;
        Ref<UILabel> label_State;

        FIELDS(Record, sprite_EquipLabel, sprite_StateBG, label_State)
    };

    static void Open(Action<int> onShop, Action<int> onEquip);
    static void Close();

private:
    Notification::Type newsType() const override { return Notification::Type::GameEmblem; }
    std::vector<Kind> Kinds() const override;
    std::vector<int> Listed(int kind) const override;
    std::optional<Look> Find(int TID) const override;
    void ApplyList(const std::vector<int>& TIDs) override;
    void ApplyDetails(const Look& look) override;
    void ApplyState(const Look& look) const;
    void ShowExpireTime(std::string_view text) override;

    Ref<UnitScrollRectUI> scrollEmblem;
    Ref<Image> imgSelectEmblem;
    Ref<Text> txtEmblemName, txtEmblemDescription, txtEmblemExpireTime;
    Ref<SceneObject> goExpireTime;  // with its label
    SelectItemStateUI selectItemState;

    FIELDS(LookBoxUI, scrollEmblem, imgSelectEmblem, txtEmblemName, txtEmblemDescription, txtEmblemExpireTime,
           goExpireTime, selectItemState)
};
