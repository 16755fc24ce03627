#pragma once
#include <vector>

#include "runtime/base/Enum.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class CardOpenFX_N;
class PlayerBase;

namespace Shop {
class Director;

ENUM(CardOpenStep, Start, Video, Directing, View, Result)
using Cards = std::vector<Shared<PlayerBase>>;

// One step of the pack's show: a panel that is there from Enter to Exit.
class BaseFX : public UIBase {
public:
    virtual void Initialize(CardOpenFX_N& show);
    virtual void Enter() { SetActive(true); }
    virtual void Exit() { SetActive(false); }

protected:
    Director& director() const;
    const Cards& newCards() const;
    Shared<PlayerBase> currentCard() const;  // none before the first and after the last

    void OnNextOpen();  // to the next card that is worth a show of its own, or to the results

    Ref<CardOpenFX_N> ui;

    FIELDS(UIBase)
};
}  // namespace Shop
