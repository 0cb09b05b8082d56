// The interfaces of roles, weapons, pets and all else that can be bought and upgraded. So one shop and one set of
// panels serve all of them.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Names.h"

struct Item;

enum class DealReason {
  Unlock,
  UnlockAll,
  Upgrade,
  QuickUpgrade,
  Other,
  Intelligent,
  Evolution,
  SuperEvolution,
};
const Names& names(DealReason);

struct IItemData {
  virtual ~IItemData() = default;
  virtual std::shared_ptr<Item> Iitem() const = 0;  // the item that belongs to the record
};

// Something that can be bought. Its price ids are those of `PayConfigItem`.
struct IPayData : IItemData {
  virtual void dealSuccess(DealReason reason, int toLevel) = 0;  // applies a paid purchase
  virtual int getPayConfigIDUnlock() const = 0;
  virtual int getPayConfigIDUpgradeByLevel(int level) const = 0;  // the price of the step up from that level
  virtual int getPayConfigIDQuickReborn() const = 0;
  virtual int getPayConfigIDQuickUpgrade() const = 0;
  virtual int getMaxLevel() const = 0;
  virtual int getMinLevel() const = 0;
  virtual bool isGet() const = 0;  // the player owns it
  virtual int getRebornMaxCount() const = 0;
};

// Something that makes the player stronger.
struct IPropertyData {
  virtual ~IPropertyData() = default;
  virtual int getPropertyDataByLevel(int level, int index) const = 0;  // a bonus id
};

// Something that also evolves.
struct ICommonPay {
  virtual ~ICommonPay() = default;
  virtual std::string getPropertyInfor(int level, int idx) const = 0;
  virtual std::string getGradeSpriteName() const = 0;
  virtual int getEvolutionMaxLevel() const = 0;
  virtual int getSuperEvolutionMaxLevel() const = 0;
  virtual int getPayConfigIDEvolution() const = 0;
  virtual int getPayConfigIDSuperEvolution() const = 0;
  virtual int getShowIndex() const = 0;
  virtual std::string Desc() const = 0;
};

// The manager of all records of one kind.
struct IManager {
  virtual ~IManager() = default;
  virtual std::vector<std::shared_ptr<IPayData>> IData() const = 0;
  virtual std::shared_ptr<IPayData> find(int itemID) const = 0;  // none when it is of another kind
  virtual int ICurrentID() const = 0;                            // the item in use
  virtual void setICurrentID(int itemId) = 0;
  virtual std::vector<int> ICurrentIDs() const = 0;  // for kinds of which several are in use
  virtual void setICurrentIDs(std::vector<int> itemIds) = 0;
};
