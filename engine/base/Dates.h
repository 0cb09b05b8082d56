// A moment of the local calendar, from the first day of the year 1 on.
//
//   Date opens = Date::now().midnight().plusDays(1);
//   if (Date::now() >= opens) label.text = opens.text("yyyy-MM-dd HH:mm:ss");
#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Date {
 public:
  Date() = default;
  explicit Date(std::int64_t ticks) : m_ticks(ticks) {}  // as `Clock::wallTicks` counts them
  Date(int year, int month, int day, int hour = 0, int minute = 0,
       int second = 0);  // throws for no real date
  static Date now();
  static Date fromUnixTime(std::int64_t seconds);  // counted in UTC, shown as local time

  std::int64_t ticks() const { return m_ticks; }
  int year() const;
  int month() const;  // from 1
  int day() const;    // from 1
  int hour() const;
  int minute() const;
  int second() const;
  int weekday() const;    // from Sunday, 0
  int dayOfYear() const;  // from 1

  Date midnight() const;  // at which its day began
  Date plusDays(int days) const;
  Date plusSeconds(double seconds) const;
  double secondsSince(Date earlier) const;

  // Letters of a pattern: yyyy or yy, M, d, H, h (of twelve), m, s, each doubled for two digits, and f once
  // for each digit of the second's fraction. Everything else stands as it is.
  std::string text(std::string_view pattern = "MM/dd/yyyy HH:mm:ss") const;
  static constexpr const char* kShortDate = "MM/dd/yyyy";
  static constexpr const char* kLongTime = "HH:mm:ss";

  // "12/31/2024" or "2024-12-31", with or without a time "9:05" or "09:05:00" behind it.
  static std::optional<Date> parse(std::string_view text);

  auto operator<=>(const Date&) const = default;

 private:
  std::int64_t m_ticks = 0;
};
