// Loads pictures from web addresses. Each picture is downloaded once and kept on the device.
//
//   FileLoader::instance().loadAsyncImage(address, m_background);
//   FileLoader::instance().loadAsyncImage(address, {*this, &UIRank::onPicture});
#pragma once

#include <map>

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/render/Texture.h"
#include "engine/ui/Image.h"

using LoadImgCallback = Callback<Asset<Texture>>;

class FileLoader : public Component {
 public:
  static const Class description;

  static FileLoader& instance();  // made when there is none

  // When a download fails, whoever waits gets the picture after the next request for it that succeeds.
  void loadAsyncImage(const std::string& url, const Ref<Image>& _imgTexture);
  void loadAsyncImage(const std::string& url, const LoadImgCallback& _callback);

  void onCreated() override;

 private:
  struct Waiting {
    std::vector<Ref<Image>> textureList;
    std::vector<LoadImgCallback> methodList;
    Routine loading;
  };

  void request(const std::string& url);
  Routine load(std::string url);
  void deliver(const std::string& url, const Asset<Texture>& picture);

  static inline Singleton<FileLoader> s_instance;
  std::map<std::string, Waiting> m_waiting;  // by address
};
