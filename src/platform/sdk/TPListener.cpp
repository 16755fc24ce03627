/*
 * Turns the platform's answers into calls of the callbacks that wait for them. Send puts an answer
 * into the queue of the listener on the stage, OnFrame takes it out in a later frame, and Hear
 * finds the handler by its name. The handler writes a log line and calls its slot. The slots are
 * static and outlive a listener object, but the queue belongs to the component and goes with it.
 */
#include "platform/sdk/TPListener.h"

#include "platform/sdk/TPSDK.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Number.h"
#include "runtime/object/Guard.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(TPListener)

namespace {
void NoteAnswer(const std::string& line) { Log::Note("[TPListener] " + line); }
}  // namespace

void TPListener::initListener() {
    NoteAnswer("initListener");
    // The slots are of two types, with and without a text, and one loop can hold pointers to only
    // one type.
    for (auto* slot : {&onFinishedShowLogo, &onFinishedLogin, &onFinishedLoginForLink, &onFinishedLogout,
                       &onFailedLogout, &onNotConnectedNetwork, &onAgreedTerms, &onAgreedTermsAndNightPush,
                       &onFinishedGetAccountLinkStatus, &onTerminateApp, &onFinishedAgreedPush})
        *slot = nullptr;
    for (auto* slot : {&onFailedLogin, &onReceivedResponseCode, &onAllowedPermissions, &onReceivePushUrl,
                       &onReceivedBannerLink, &onFinishedBanner})
        *slot = nullptr;
}

void TPListener::Send(std::string message, std::string text) {
    auto object = Stage::Find(objectName);
    auto listener = object ? object->Get<TPListener>() : nullptr;
    // The frame number is kept with the answer so that OnFrame can hold it back until that frame
    // is over.
    if (listener) listener->messages.push_back({std::move(message), std::move(text), Clock::FrameCount()});
}

void TPListener::OnFrame() {
    // An answer sent in frame 10 is heard in frame 11 at the earliest. One that a callback sends
    // during this loop carries the present frame and ends the loop, so answers that lead to new
    // ones can't keep it running.
    while (!messages.empty() && messages.front().frame < Clock::FrameCount()) {
        // The answer leaves the queue before it is heard: a callback may call Send, which can move
        // the vector's contents, and an answer whose handler throws is not heard a second time.
        Message message = std::move(messages.front());
        messages.erase(messages.begin());
        Guarded("the platform's answer", message.name, [&] { Hear(message); });
    }
}

void TPListener::Hear(const Message& message) {
    // The name must be spelled just like the handler. A new handler therefore belongs in the
    // METHODS list of the header as well. The text is handed over for each handler, also for those
    // that take none.
    auto method = type().FindMethod(message.name);
    if (!method) throw Error("the platform answers with an unknown " + message.name);
    method->call(*this, &message.text);
}

void TPListener::didFinishedShowLogo() {
    NoteAnswer("didFinishedShowLogo");
    if (Stage::Find("LogoScene"))
        onFinishedShowLogo();
    else
        Log::Warning("LogoScene object is not found. Put in LogoScene object in your scene.");
}

void TPListener::didFinishedLogin() {
    NoteAnswer("didFinishedLogin");
    onFinishedLogin();
}

void TPListener::didFinishedLoginForLink() {
    NoteAnswer("didFinishedLoginForLink");
    onFinishedLoginForLink();
}

void TPListener::didFailedLogin(std::string code) {
    NoteAnswer("didFailedLogin : " + code);
    // This asks whether the code is a number at all, not whether it differs from zero: "-3" and
    // "0" are both passed on, while "abc" is only logged.
    if (ToInt(code)) onFailedLogin(code);
}

void TPListener::didFinishedLogout() {
    NoteAnswer("didFinishedLogout");
    onFinishedLogout();
}

void TPListener::didFailedLogout() {
    NoteAnswer("didFailedLogout");
    onFailedLogout();
}

void TPListener::didNotConnectedNetwork() {
    NoteAnswer("didNotConnectedNetwork");
    onNotConnectedNetwork();
}

void TPListener::didAgreedTerms() {
    TPSDK::PushLog("[TPListener] didAgreedTerms");
    onAgreedTerms();
}

void TPListener::didAgreedTermsAndNightPush() {
    TPSDK::PushLog("[TPListener] didAgreedTermsAndNightPush");
    onAgreedTermsAndNightPush();
}

void TPListener::didReceivedResponseCode(std::string code) {
    NoteAnswer("didReceivedResponseCode : " + code);
    if (ToInt(code)) onReceivedResponseCode(code);
}

void TPListener::didAllowedPermissions(std::string isAllowedAll) {
    NoteAnswer("didAllowedPermissions - isAllowedAll : " + isAllowedAll);
    onAllowedPermissions(isAllowedAll);
}

void TPListener::didReceivePushUrl(std::string link) {
    NoteAnswer("didReceivePushUrl : " + link);
    onReceivePushUrl(link);
}

void TPListener::didFinishedGetAccountLinkStatus() {
    NoteAnswer("didFinishedGetAccountLinkStatus");
    onFinishedGetAccountLinkStatus();
}

void TPListener::didTerminateApp() {
    NoteAnswer("didTerminateApp");
    onTerminateApp();
}

void TPListener::didReceivedBannerLink(std::string link) {
    NoteAnswer("didReceivedBannerLink : " + link);
    onReceivedBannerLink(link);
}

void TPListener::didFinishedBanner(std::string name) {
    NoteAnswer("didFinishedBanner - name : " + name);
    onFinishedBanner(name);
}

void TPListener::didFinishedAgreedPush() {
    NoteAnswer("didFinishedAgreedPush");
    onFinishedAgreedPush();
}
