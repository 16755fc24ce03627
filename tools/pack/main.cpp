// rexball-pack: turns folders of content into the packages that the game reads.
#include <cstdio>

#include "runtime/base/Error.h"
#include "tools/pack/Packer.h"

int main(int count, char** words) try {
    if (count < 4) {
        std::fputs(
            "rexball-pack PACKAGES CACHE CONTENT…\n"
            "Packs the folders CONTENT into the folder PACKAGES; drawn pictures are kept in CACHE.\n",
            stderr);
        return 2;
    }
    Mistakes mistakes;
    Packer packer({words + 3, words + count}, words[2], mistakes);
    if (!packer.Write(words[1])) {
        std::fputs(mistakes.Text().c_str(), stderr);
        return 1;
    }
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
