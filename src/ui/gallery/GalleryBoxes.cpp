#include "ui/gallery/GalleryBoxes.h"

#include "foundation/AppString.h"
#include "foundation/tables/AppTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Touches.h"
#include "ui/MainUI.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageUI.h"
#include "ui/boxes/SystemMessageBoxUI.h"
#include "ui/boxes/TimerBoxUI.h"

COMPONENT(GalleryBoxes)

void GalleryBoxes::OnStarted() {
    AppString::Initialize();
    AppTables::Initialize();
    MainUI::SettingUI();
}

void GalleryBoxes::OnFrame() {
    if (Touches::wasKeyPressed("Escape")) MainUI::Shuts();
}

void GalleryBoxes::Note(MsgID msgID) { answer->SetText("Answer: " + NameOf(msgID)); }

void GalleryBoxes::OpenMessage() {
    MessageBoxUI::Open(MsgType::Ok, "Your lineup is saved. The next game starts with it.", Bind(this, &GalleryBoxes::Note));
}

void GalleryBoxes::OpenQuestion() {
    MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                        .msg = "Pia Corvane leaves your club for good. You get 120 points for her.",
                        .onMessage = Bind(this, &GalleryBoxes::Note),
                        .title = "Release her?",
                        .ok = "Release",
                        .cancel = "Keep her"});
}

void GalleryBoxes::OpenOffer() {
    MessageBoxUI::Open({.msgType = MsgType::OkAction,
                        .msg = "There is no room for another card.",
                        .onMessage = Bind(this, &GalleryBoxes::Note),
                        .action = "Make room"});
}

void GalleryBoxes::OpenSystem() {
    SystemMessageBoxUI::Open(999905, Bind(this, [this] { Note(MsgID::Ok); }));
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
    CallLater(&GalleryBoxes::EndWaiting, 3);
}

void GalleryBoxes::EndWaiting() { WaitingUI::Active(false); }

void GalleryBoxes::OpenToast() { MessageUI::Active("Lineup saved."); }
