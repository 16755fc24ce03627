/*
 * Declares the component behind the page of sample boxes. The public methods each open one sample,
 * and the private ones receive what the boxes and frames report. FIELDS and METHODS list members
 * by name, so a renamed member has to be changed there too.
 */
#pragma once
#include "runtime/object/Component.h"
#include "ui/boxes/MessageBoxData.h"

class RightSlideFrameUI;
class SelectButtonFrameUI;
class TabFrameUI;
class Text;

// The page of the gallery that opens each box.
class GalleryBoxes : public Component {
public:
    void OpenMessage();
    void OpenQuestion();
    void OpenPurchase();
    void OpenOffer();
    void OpenSystem();
    void OpenTimer();
    void OpenWaiting();
    void OpenToast();
    void OpenSlide();

protected:
    void OnStarted() override;

private:
    void Note(MsgID answer);
    void EndWaiting();
    void CloseSlide();
    void DescribeTabs();
    void ShowTab();
    void OnSide(bool isRight);

    // Note writes to answer. ShowTab and OnSide both write to shownTab, so it holds whichever of
    // them ran last.
    Ref<Text> answer, shownTab;
    Ref<RightSlideFrameUI> slideFrame;
    Ref<TabFrameUI> tabFrame;
    Ref<SelectButtonFrameUI> selectFrame;

    FIELDS(Component, answer, shownTab, slideFrame, tabFrame, selectFrame)
    METHODS(OpenMessage, OpenQuestion, OpenPurchase, OpenOffer, OpenSystem, OpenTimer, OpenWaiting, OpenToast,
            OpenSlide, CloseSlide, OnSide)
};
