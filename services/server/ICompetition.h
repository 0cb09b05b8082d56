// The maker's contest. Its answers come to "onGotCompetitionData" and "onGotRankDataAfterUpload" of the object
// "TavrinManager".
#pragma once

#include <string>

class ICompetition {
 public:
  virtual ~ICompetition() = default;
  virtual bool getCompetitionData() = 0;  // false: there will be no answer
  virtual bool addCompetitionData(const std::string& data) = 0;
};

class Competition_CN : public ICompetition {
 public:
  bool getCompetitionData() override;
  bool addCompetitionData(const std::string& data) override;
};

class Competition_Editor : public ICompetition {
 public:
  bool getCompetitionData() override { return false; }
  bool addCompetitionData(const std::string& data) override;
};
