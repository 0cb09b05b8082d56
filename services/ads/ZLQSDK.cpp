#include "services/ads/ZLQSDK.h"

const Names& names(AdPlayResultCode) {
  using Code = AdPlayResultCode;
  static const Names table{
      {"成功", Code::成功},
      {"VIP跳过", Code::VIP跳过},
      {"CD", Code::CD},
      {"上限", Code::上限},
      {"其他广告播放中", Code::其他广告播放中},
      {"无数据", Code::无数据},
      {"跳过", Code::跳过},
      {"未知", Code::未知}};
  return table;
}

// There are no advertisements yet, so each call is answered at once.
void ZLQSDK::ShowAdAndVideo(int posType, const Result& result) {
  if (result) result(false, posType < 0 ? PushType::Video : PushType::AD, AdPlayResultCode::无数据, 0);
}
