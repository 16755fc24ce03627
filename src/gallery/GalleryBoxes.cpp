/*
 * Opens sample boxes and frames with made-up texts, one method for each kind. On start the slide,
 * select and tab frames are set up. The message boxes and the timer box report back through Note,
 * which writes the chosen answer on the page, while the tabs and the side switch share a second
 * text. The waiting overlay is the one sample that ends itself after a delay.
 */
#include "gallery/GalleryBoxes.h"

#include "runtime/asset/Assets.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AppStringTBL.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageUI.h"
#include "ui/boxes/SystemMessageBoxUI.h"
#include "ui/boxes/TimerBoxUI.h"
#include "ui/frames/RightSlideFrameUI.h"
#include "ui/frames/SelectButtonFrameUI.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(GalleryBoxes)

void GalleryBoxes::OnStarted() {
    slideFrame->Init();
    selectFrame->Init();
    selectFrame->Apply("Batters", "Pitchers", false);
    DescribeTabs();
}

void GalleryBoxes::DescribeTabs() {
    tabFrame->Init();
    // One handler serves all the tabs that have an action, because ShowTab asks the frame which
    // tab is current instead of being told.
    auto show = Bind(this, &GalleryBoxes::ShowTab);
    tabFrame->SetTab(0, {.title = "Lineup", .icon = Assets::Load<Sprite>("Icons/lineup"), .onClickAction = show});
    tabFrame->SetTab(1, {.title = "Staff", .notiTypes = {Notification::Type::MissionDaily}, .onClickAction = show});
    tabFrame->SetTab(2, {.title = "Club", .buttonEnabled = false});
    tabFrame->SetTab(3, {.title = "Championship", .contentsID = 30000000});
    // With two indices SetTab describes a sub tab, so these three sit under main tab 1, "Staff".
    // The descriptions are complete before Apply, and a tab is selected only after that.
    tabFrame->SetTab(1, 0, {.title = "Head coach", .onClickAction = show});
    tabFrame->SetTab(1, 1, {.title = "Training", .onClickAction = show});
    tabFrame->SetTab(1, 2, {.title = "Scouting", .onClickAction = show});
    tabFrame->Apply();
    tabFrame->SelectTab(0);
}

void GalleryBoxes::ShowTab() {
    tabFrame->Refresh();
    // Looks the tab up by main and sub index together, so choosing "Training" under "Staff" shows
    // the title of sub tab 1 and not that of its main tab.
    auto* tab = tabFrame->Tab(tabFrame->currMainTab(), tabFrame->currSubTab());
    shownTab->SetText(tab->title);
}

// The two words must stay in step with the labels given to selectFrame in OnStarted, where
// "Batters" comes first and "Pitchers" second.
void GalleryBoxes::OnSide(bool isRight) { shownTab->SetText(isRight ? "Pitchers" : "Batters"); }

void GalleryBoxes::OpenSlide() { slideFrame->Open(); }

void GalleryBoxes::CloseSlide() { slideFrame->Close(); }

void GalleryBoxes::Note(MsgID msgID) { answer->SetText("Answer: " + NameOf(msgID)); }

void GalleryBoxes::OpenMessage() {
    MessageBoxUI::Open(MsgType::Ok, "Your lineup is saved. The next game starts with it.",
                       Bind(this, &GalleryBoxes::Note));
}

void GalleryBoxes::OpenQuestion() {
    MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                        .msg = "Pia Corvane leaves your club for good. You get 120 points for her.",
                        .onMessage = Bind(this, &GalleryBoxes::Note),
                        .title = "Release her?",
                        .ok = "Release",
                        .cancel = "Keep her"});
}

void GalleryBoxes::OpenPurchase() {
    // Built as a variable, unlike in the other methods, because the items and the money are added
    // after the texts. It is moved into the box, so it must not be read afterwards.
    MessageBoxData data{.msgType = MsgType::OkCancel,
                        .msg = "All this for 1,200 gems?",
                        .onMessage = Bind(this, &GalleryBoxes::Note),
                        .title = "Opening day pack",
                        .ok = "Buy"};
    data.itemUnits = {{11, 5}, {13, 2}};
    data.AddMoney(15000, -1, 300);
    MessageBoxUI::Open(std::move(data));
}

void GalleryBoxes::OpenOffer() {
    MessageBoxUI::Open({.msgType = MsgType::OkAction,
                        .msg = "There is no room for another card.",
                        .onMessage = Bind(this, &GalleryBoxes::Note),
                        .action = "Make room"});
}

void GalleryBoxes::OpenSystem() {
    // This callback takes no answer, so the lambda passes Ok to Note itself.
    SystemMessageBoxUI::Open(Texts::signedInElsewhere, Bind(this, [this] { Note(MsgID::Ok); }));
}

void GalleryBoxes::OpenTimer() {
    TimerBoxUI::Open({.msgType = MsgType::Cancel,
                      .msg = "Waiting for Joss Arlen to accept your challenge.",
                      .onMessage = Bind(this, &GalleryBoxes::Note),
                      .title = "Friendly match"},
                     10, 3);
}

void GalleryBoxes::OpenWaiting() {
    WaitingUI::Active(true);
    // Within this class nothing else takes the overlay down, so without this call it would stay
    // up.
    CallLater(&GalleryBoxes::EndWaiting, 3);
}

void GalleryBoxes::EndWaiting() { WaitingUI::Active(false); }

void GalleryBoxes::OpenToast() { MessageUI::Active("Lineup saved."); }
