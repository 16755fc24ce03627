#pragma once
#include "lobby/shop/packs/BaseFX.h"

class LineupOfferUI;
class SkillUI;
class Text;
class UnitStatUI;

namespace Shop {
class CardItem;

// A good card by itself: its ratings, its skills and his habit, and what he means to the lineup.
class ViewFX : public BaseFX {
public:
    void Enter() override;

    bool isEnd = false;  // nothing follows, and it has been seen

private:
    void ShowName(const PlayerBase& card);
    void ShowStats(const Shared<PlayerBase>& card);
    void ShowTendency(const PlayerBase& card);
    bool isOnlyCard() const { return newCards().size() < 2; }
    void OnSkipable();
    void OnClickNext();

    Ref<CardItem> ui_Card;
    Ref<LineupOfferUI> ui_LineupOffer;
    Ref<Text> label_Name, label_Team, label_TendencyName;
    Ref<UnitStatUI> unit_Stat;
    std::vector<Ref<SkillUI>> ui_Skills;
    Ref<SceneObject> go_Tendency;

    FIELDS(BaseFX, ui_Card, ui_LineupOffer, label_Name, label_Team, label_TendencyName, unit_Stat, ui_Skills,
           go_Tendency)
    METHODS(OnSkipable, OnClickNext)
};
}  // namespace Shop
