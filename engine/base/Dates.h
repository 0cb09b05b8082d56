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
  explicit Date(std::int64_t ticks) : m_ticks(ticks) {}  // of `Clock::wallTicks`
  // Throws when there is no such date.
  Date(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
  static Date now();
  // The seconds count in UTC, the date is local. Throws for a year that has no four digits: milliseconds give one.
  static Date fromUnixTime(std::int64_t seconds);

  std::int64_t ticks() const { return m_ticks; }
  int year() const;
  int month() const;  // from 1
  int day() const;    // from 1
  int hour() const;
  int minute() const;
  int second() const;
  int weekday() const;    // from Sunday, 0
  int dayOfYear() const;  // from 1

  Date midnight() const;  // the one at which the day began
  Date plusDays(int days) const;
  Date plusSeconds(double seconds) const;
  double secondsSince(Date earlier) const;

  // The pattern has letters for the parts of the date: yyyy or yy, M, d, H, h (of twelve), m and s. A doubled letter
  // gives two digits. Each f gives one digit of the second's fraction. Everything else is copied.
  std::string text(std::string_view pattern = "MM/dd/yyyy HH:mm:ss") const;
  static constexpr const char* kShortDate = "MM/dd/yyyy";

  // Reads "12/31/2024" or "2024-12-31", with or without a time "9:05" or "09:05:00" behind it.
  static std::optional<Date> parse(std::string_view text);

  auto operator<=>(const Date&) const = default;

 private:
  std::int64_t m_ticks = 0;
};
