/*
 * Adds up package sizes and writes a number of bytes with a fitting unit.
 */
#include "startup/patch/CachingUtility.h"

#include "runtime/base/Format.h"

uint64_t CachingUtility::GetDownLoadDataSize(std::span<const AssetBundlePatchData> list) {
    uint64_t size = 0;
    for (auto& entry : list) size += uint64_t(entry.bytes);
    return size;
}

std::string CachingUtility::GetDataSize(uint64_t bytes) {
    if (bytes <= 1000) return Format("{0} B", bytes);
    double size = double(bytes);
    int divisions = 0;
    // The step up comes above 1000, not 1024: 1,000,000 bytes are divided once and give 976.56 KB,
    // while 1010 bytes give 0.99 KB.
    for (; size > 1000; size /= 1024) ++divisions;
    return Format("{0:n2} {1}", size, divisions == 1 ? "KB" : divisions == 2 ? "MB" : "GB");
}
