#pragma once
#include <map>
#include <string>

// The downloaded packages that are open. What they hold goes before what is built in.
class AssetBundleLoader {
public:
    // A name keeps its first package. False, and logged, when the file can't be opened.
    bool Add(const std::string& name, const std::string& file);
    void UnLoadAll();  // what was loaded from them stays valid

private:
    std::map<std::string, std::string> hashBundle;  // files by name
};
