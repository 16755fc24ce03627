#pragma once

struct Date {
    int year = 0, month = 0, day = 0;
    bool operator==(const Date&) const = default;
};

class DateUtility {
public:
    // Tables write dates as 20230105. Shorter numbers are no dates: all zeros.
    static Date GetDateFromEightDightNumber(int eightDightNumber) {
        if (eightDightNumber < 10'000'000) return {};
        while (eightDightNumber > 99'999'999) eightDightNumber /= 10;
        return {eightDightNumber / 10000, eightDightNumber / 100 % 100, eightDightNumber % 100};
    }
};
