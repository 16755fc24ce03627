#pragma once
#include <optional>

#include "foundation/base/ObserverSubject.h"
#include "lobby/shop/ShopUtility.h"
#include "lobby/shop/packs/BaseFX.h"

namespace Shop {
class ResultFX;
class VideoFX;
class ViewFX;
}  // namespace Shop

// Opens a pack, on the whole screen. Each good card gets a film, five shots on a stage and a view of its own; then all
// are dealt onto the table. Meanwhile the rest of the interface is hidden. It lasts until the scene changes.
class CardOpenFX_N : public UIBase {
public:
    static void Open(Shop::Cards newCards, int packTID = 0);  // without a pack, they are a gift
    static void SetRemain(Shop::RemainType type) { remainType = type; }  // told when the next show ends
    static bool Back();                                                  // the back key: all its own while it shows
    static void Destroy();
    static Ref<CardOpenFX_N> instance() { return ui; }

    void Init() override;
    void ChangeStep(Shop::CardOpenStep next);
    std::optional<Shop::CardOpenStep> step() const { return step_; }
    void ClosePopup();

    Ref<Shop::Director> director;
    Shop::Cards newCards;
    int packTID = 0;  // the item that they lay in
    int currentIdx = -1;  // the card that is presented

protected:
    void OnRemoved() override;

private:
    void Apply(Shop::Cards cards, int pack);
    Ref<Shop::BaseFX> PanelOf(Shop::CardOpenStep which) const;
    void LeaveStep();
    void OnBack();
    void OnSoundTouch();

    static inline Ref<CardOpenFX_N> ui;
    static inline Shop::RemainType remainType{};

    Ref<Shop::BaseFX> fx_Start, fx_Directing;
    Ref<Shop::VideoFX> fx_Video;
    Ref<Shop::ViewFX> fx_View;
    Ref<Shop::ResultFX> fx_Result;
    std::optional<Shop::CardOpenStep> step_;
    std::shared_ptr<Observer> sceneObserver;

    FIELDS(UIBase, director, fx_Start, fx_Video, fx_Directing, fx_View, fx_Result)
    METHODS(OnSoundTouch)
};
