#pragma once
#include "cards/PlayerBase.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Graphic;
class Image;
class RawImage;
class Text;

// A player's card as it lies on the table. Which size it is, its template decides.
class PlayerCard_Base : public UIBase {
public:
    // What a tap on the card does: one thing at a time.
    struct CardEvent {
        void Set(Action<Shared<PlayerBase>> action) { onTap = std::move(action); }
        Action<Shared<PlayerBase>> onTap;
    };
    CardEvent onClickCard;

    const Shared<PlayerBase>& player() const { return player_; }
    virtual void SetPlayer(const Shared<PlayerBase>& card);
    void OnClickCard();

protected:
    Shared<PlayerBase> player_;

    FIELDS(UIBase)
    METHODS(OnClickCard)
};

// The face of a card: portrait, rating, place on the field and the day's condition, in the material of its grade.
class PlayerCard_Mini : public PlayerCard_Base {
public:
    void SetPlayer(const Shared<PlayerBase>& card) override;
    void SetRaycastTarget(bool active);

protected:
    virtual std::string ShownName() const;  // the family name

    Ref<Image> ground, footer, frame, plate, stitches, condition, mark;
    Ref<RawImage> photo;
    Ref<Text> text_Overall, text_Position, text_Name;
    Ref<Graphic> touchArea;

private:
    void ShowGrade(int kind);

    std::string size = "small";  // the layers of the atlas that the template uses

    FIELDS(PlayerCard_Base, ground, footer, frame, plate, stitches, condition, mark, photo, text_Overall, text_Position,
           text_Name, touchArea, size)
};

class PlayerCard_Normal : public PlayerCard_Mini {
    FIELDS(PlayerCard_Mini)
};

// With the season, the hand and, on special cards, a title.
class PlayerCard_Large : public PlayerCard_Mini {
public:
    void SetPlayer(const Shared<PlayerBase>& card) override;
    void SetClickCard(Action<Shared<PlayerBase>> action) { onClickCard.Set(std::move(action)); }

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
