#pragma once
#include "cards/PlayerBase.h"
#include "runtime/object/Action.h"
#include "runtime/ui/Touches.h"
#include "ui/UIBase.h"

class Graphic;
class Image;
class RawImage;
class Text;
class UILabel;
class UnitTweener;
struct PlayerCardResouceData;

// A player's card as it lies on the table: it can be tapped and held. While nobody listens, touches go to what it
// lies on.
class PlayerCard_Base : public UIBase, public PointerTarget {
public:
    class CardEvent {
    public:
        using Listener = Action<Shared<PlayerBase>>;

        void AddListener(Listener action);
        void RemoveAllListeners() { listeners.clear(); }
        void Set(Listener action);  // in place of all others, so that a card that is used again forgets its old screen
        int Count() const { return int(listeners.size()); }
        void Invoke(Shared<PlayerBase> card) const;

    private:
        std::vector<Listener> listeners;
    };
    CardEvent onClickCard, onLongPress;
    Action<> onClickEmpty;  // a tap on a place without a card
    float longPressTime = 1.5f;

    const Shared<PlayerBase>& player() const { return player_; }
    virtual void SetPlayer(const Shared<PlayerBase>& card);  // none hides the card
    void SetPlayer(int cardTID);
    void SetPlayTween(bool value) { mPlayTweener = value; }

    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;
    void OnPointerExit(const Pointer&) override { EndPress(); }
    bool OnPointerClick(const Pointer&) override;
    bool OnLongTouch(const Pointer&) override;

protected:
    void OnHidden() override { EndPress(); }

    Shared<PlayerBase> player_;

private:
    bool isInteractable() const;
    void EndPress();
    void OnLongPress();

    Ref<UnitTweener> mTweener;
    bool mPlayTweener = true;
    bool isPressed = false, wasHeld = false;

    FIELDS(UIBase, longPressTime, mTweener)
};

// The face of a card: portrait, rating, place on the field and the day's condition, in the material of its grade, and
// tags for what a club has made of it. What a template leaves out isn't shown.
class PlayerCard_Mini : public PlayerCard_Base {
public:
    using PlayerCard_Base::SetPlayer;
    void SetPlayer(const Shared<PlayerBase>& card) override;
    void SetPlayer(const Shared<PlayerBase>& card, bool showTradeunable);
    void SetPlayer(int cardTID, bool showTradeunable);
    void SetEmpty(std::string_view text = {});  // a place that waits for a card

    // What the screen says about the card. It stays when another card is shown.
    void SetSelected(bool value);
    void SetCompared(bool value);
    void SetDimmed(bool value);
    void SetBand(std::string_view text);  // why it can't be chosen, on red across the dimmed card; none takes it off
    void SetRaycastTarget(bool active);

    // What SetPlayer sets by itself, for screens that want it otherwise.
    void SetNewCardTag(bool value);
    void SetTrainingTag(bool value);
    void SetUpgradeTag(bool value);
    void SetLockFlag(bool value);
    void SetTraining(int trainingValue, bool isMax);
    void SetSkill(int count);
    void SetEnhance(int value);
    void SetCondition(ConditionState state);
    void SetActiveCondition(bool value);
    void SetActiveEffect(bool value);

protected:
    virtual std::string ShownName() const;  // the family name

    Ref<Image> footer;

private:
    bool isLarge() const { return size == "large"; }
    void ShowKind(const PlayerCardResouceData& art);
    void ShowPerson();
    void SetMyClubInfo();
    void ShowShade();

    std::string size = "small";  // the layers of the atlas that the template uses
    int shownKind = 0;
    bool isDimmed = false;

    Ref<SceneObject> go_Face, go_Empty, go_Effects, go_Selected, go_Compared, go_Shade, go_Band;
    Ref<Image> ground, frame, sheen, plate, stitches, condition, mark;
    Ref<RawImage> photo;
    Ref<UILabel> text_Overall;
    Ref<Text> text_Position, text_Name, text_Empty, text_Band, text_Training, text_Enhance;
    Ref<SceneObject> go_NewCard, go_AbleTraining, go_AbleUpgrade, go_Lock, go_Untradeable, go_Live, go_Tendency,
        go_SpecialMotion, go_TrainingGroup;
    Ref<Image> image_Skill, sprite_EnhanceBG, sprite_EnhanceLine, sprite_EnhanceEffect;
    Ref<Graphic> touchArea;

    FIELDS(PlayerCard_Base, size, footer, go_Face, go_Empty, go_Effects, go_Selected, go_Compared, go_Shade, go_Band,
           ground, frame, sheen, plate, stitches, condition, mark, photo, text_Overall, text_Position, text_Name,
           text_Empty, text_Band, text_Training, text_Enhance, go_NewCard, go_AbleTraining, go_AbleUpgrade, go_Lock,
           go_Untradeable, go_Live, go_Tendency, go_SpecialMotion, go_TrainingGroup, image_Skill, sprite_EnhanceBG,
           sprite_EnhanceLine, sprite_EnhanceEffect, touchArea)
};

class PlayerCard_Normal : public PlayerCard_Mini {
    FIELDS(PlayerCard_Mini)
};

// With the season, the hand and, on special cards, a title.
class PlayerCard_Large : public PlayerCard_Mini {
public:
    using PlayerCard_Mini::SetPlayer;
    void SetPlayer(const Shared<PlayerBase>& card) override;
    void SetClickCard(CardEvent::Listener action);
    void SetPressCard(CardEvent::Listener action) { onLongPress.AddListener(std::move(action)); }

protected:
    std::string ShownName() const override;  // with the first letter of the given name

private:
    Ref<Text> text_Season, text_Title;

    FIELDS(PlayerCard_Mini, text_Season, text_Title)
};

namespace Card::Utility {
// In their templates' own size; none when a template is missing.
Ref<PlayerCard_Normal> CreatePlayerCard_Normal(const Shared<PlayerBase>& player, const Ref<SceneObject>& parent);
Ref<PlayerCard_Large> CreatePlayerCard_Detail(const Shared<PlayerBase>& player, const Ref<SceneObject>& parent);
}  // namespace Card::Utility
