/*
 * Runs a book of pages as a cycle: the present page fades in, stays for intervalTime, fades out,
 * and then the next is turned on. The pages do the fading in their own OnFrame; this class reads
 * their state and gives the orders. Pages are collected on the first playing frame or by FixPage.
 */
#include "ui/widgets/motion/FlipBookTrigger.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/motion/FlipBookPage.h"

COMPONENT(FlipBookTrigger)

void FlipBookTrigger::InitPages() {
    // Called each playing frame, so the flag keeps the search to one until Reset clears it.
    if (isCollected) return;
    isCollected = true;
    flipBookPages = object().GetAllBelow<FlipBookPage>();
    for (auto& page : flipBookPages) {
        page->Init();
        page->Set(this);
    }
    if (size_t(currPageIdx) < flipBookPages.size()) TurnOn(currPageIdx);
}

void FlipBookTrigger::TurnOn(int page) {
    currPageIdx = page;
    currPage = flipBookPages[size_t(page)];
    currPage->TurnOn();
}

void FlipBookTrigger::Reset() {
    auto pages = object().GetAllBelow<FlipBookPage>();
    // A single page has nothing to change to and is shown at once; several start unseen.
    for (auto& page : pages) page->Reset(pages.size() == 1);
    flipBookPages.clear();
    currPage = {};
    isCollected = false;
    currTime = 0;
    currPageIdx = 0;
}

void FlipBookTrigger::FixPage(int page) {
    InitPages();
    isPlaying = false;
    for (int i = 0; i < int(flipBookPages.size()); ++i) {
        auto& other = flipBookPages[size_t(i)];
        // Stops the page's own fade, which would otherwise move the alpha set below.
        other->SetPlaying(false);
        if (i == page)
            other->SetActive(true), other->SetOne();
        else
            other->SetZero();
    }
}

void FlipBookTrigger::TurnOffCurrPage() {
    currTime = 0;
    if (currPage) currPage->TurnOff();
}

void FlipBookTrigger::TurnPage() {
    int next = currPageIdx + 1;
    if (next >= maxPage()) {
        next = 0;
        isChangeOnce = isOnce;
        onFlipEnd();
    }
    // Even a book that plays once turns its first page on again. The size is checked here because
    // onFlipEnd may have called Reset and emptied the list.
    if (size_t(next) < flipBookPages.size()) TurnOn(next);
}

void FlipBookTrigger::OnFrame() {
    if (isPlaying && !isChangeOnce) InitPages();
    if (maxPage() == 1) {
        flipBookPages[0]->SetPlaying(false);
        flipBookPages[0]->SetOne();
        return;
    }
    if (!isPlaying || isChangeOnce || !currPage) return;
    // Fades do not count: at the default speed of 3 a page takes about 0.33 + 2.75 + 0.33 seconds.
    if (currPage->state() == FlipBookPage::State::Visible) currTime += Clock::Delta();
    if (currTime >= intervalTime) TurnOffCurrPage();
    if (currPage->state() == FlipBookPage::State::Invisible) TurnPage();
}
