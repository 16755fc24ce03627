#pragma once
#include <map>
#include <string>
#include <vector>

namespace MainMenu {
// Somebody on a list of the best.
struct Ranker {
    bool isValid() const { return accountID > 0; }
    static bool CompareByRank(const Ranker& left, const Ranker& right);  // of equals, the newest account first

    int accountID = 0;
    std::string accountName;
    int emblemTID = 0;
    int ranking = 0;  // 1 is the top
    int point = 0;
};

// The lists of a mode, by the number of their tab.
class RankerEx {
public:
    void Add(int tabNo, Ranker ranker) { rankers[tabNo].push_back(std::move(ranker)); }
    const std::vector<Ranker>* Get(int tabNo) const;      // none for a tab that nobody filled
    std::vector<Ranker>& Get(int tabNo, bool& isCreate);  // that one is made empty
    const Ranker* Get(int tabNo, int ranking) const;      // the first with that ranking
    void Clear() { rankers.clear(); }
    void Sort();
    std::string ToString() const;

private:
    std::map<int, std::vector<Ranker>> rankers;
};
}  // namespace MainMenu
