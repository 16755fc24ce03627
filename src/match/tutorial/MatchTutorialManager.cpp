/*
 * Builds the lessons from the table and finds where the player stands. Initialize makes one lesson
 * per group and begins the first uncleared one; the other calls search for that lesson anew each
 * time.
 */
#include "match/tutorial/MatchTutorialManager.h"

#include <algorithm>

#include "foundation/app/DataCenter.h"
#include "runtime/base/Format.h"
#include "runtime/device/KeyValueStore.h"

static const bool matchTutorialFilled =
    DataCenter::Inst::Fill<MatchTutorialManager, &DataCenter::Inst::matchTutorialMgr>("matchTutorialMgr");

MatchTutorial::MatchTutorial(RowList<MatchTutorialData> steps) : lst(steps) {
    // group() reads lst, so the steps must be set before this. Group 2 looks under
    // TUTORIALSTATE_2.
    isClear = KeyValueStore::Settings().GetInt(Format("TUTORIALSTATE_{0}", group())) != 0;
}

const MatchTutorialData* MatchTutorial::current() const {
    // Orders count from 1 and rows from 0: order 1 is lst[0].
    return currentOrder < 1 || currentOrder > maxOrder() ? nullptr : &lst[size_t(currentOrder - 1)];
}

void MatchTutorialManager::Initialize() {
    isEnter = true;
    lst.clear();
    // Expects groups numbered from 0; a number without steps is passed over.
    for (int group = 0, count = MatchTutorialTBL::groupCount(); group < count; group++)
        if (auto steps = MatchTutorialTBL::GetDatas(group); !steps.empty()) lst.emplace_back(steps);
    if (auto open = std::ranges::find(lst, false, &MatchTutorial::isClear); open != lst.end()) open->currentOrder = 1;
}

const MatchTutorial* MatchTutorialManager::currentGroup() const {
    const auto open = std::ranges::find(lst, false, &MatchTutorial::isClear);
    // Points into lst, so it doesn't outlive the next Initialize or Destroy.
    return open == lst.end() ? nullptr : &*open;
}

const MatchTutorialData* MatchTutorialManager::current() const {
    const MatchTutorial* lesson = currentGroup();
    return lesson ? lesson->current() : nullptr;
}
