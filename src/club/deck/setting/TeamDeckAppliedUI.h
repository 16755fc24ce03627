/*
 * Declares the card list and its row; the list hands each row its index and its card.
 */
#pragma once
#include "cards/PlayerBaseList.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UISprite;
class UnitScrollRectUI;

class TeamDeckAppliedListItemUI : public UIBase {
public:
    // Order is the row's index from 0; only whether it is even or odd matters, for the background.
    void Apply(int order, const PlayerBase& card);

private:
    Ref<UISprite> image_Bg;
    Ref<Image> image_Tag;
    Ref<Text> text_YearXPlayerName, text_Position;

    FIELDS(UIBase, image_Bg, image_Tag, text_YearXPlayerName, text_Position)
};

// The cards of the lineup that get a deck's bonus.
class TeamDeckAppliedUI : public UIBase {
public:
    void Apply(const PlayerList& cards);

private:
    Ref<UnitScrollRectUI> poolUI;

    FIELDS(UIBase, poolUI)
};
