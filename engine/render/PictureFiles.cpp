/*
 * Turns the bytes of a PNG or JPEG into rows of RGBA pixels, and such rows into a PNG. `decode`
 * chooses a decoder by the first bytes, and both decoders let `makePixels` check the size before
 * they take memory for the pixels. An error that either library reports ends as a thrown
 * `std::runtime_error`.
 */
#include "engine/render/PictureFiles.h"

#include <png.h>

#include <csetjmp>
#include <cstdio>

#include <jpeglib.h>

namespace {

// A file with a larger picture is broken, or meant to do harm.
constexpr std::size_t kMostPixels = 8192 * 8192;

using Pixels = PictureFiles::Pixels;

Pixels makePixels(std::size_t width, std::size_t height) {
  // Zero is tested first because of the division, which cannot overflow as a product could. With a
  // height of 5000, a width of up to 67108864 / 5000 = 13421 passes.
  if (!width || !height || width > kMostPixels / height)
    throw std::runtime_error(fmt::format("a picture of {} x {} pixels", width, height));
  return {static_cast<int>(width), static_cast<int>(height), std::vector<Rgba8>(width * height)};
}

Pixels decodePng(std::string_view file) {
  png_image png{};
  png.version = PNG_IMAGE_VERSION;
  auto fail = [&] {
    std::string message = png.message;
    png_image_free(&png);
    throw std::runtime_error("a broken PNG: " + message);
  };
  if (!png_image_begin_read_from_memory(&png, file.data(), file.size())) fail();
  // The call above has set this to the file's own format. Changed after it, it makes libpng
  // convert the pixels.
  png.format = PNG_FORMAT_RGBA;
  Pixels picture;
  // libpng holds memory between its two calls, and `makePixels` may throw. The second call
  // releases it by itself.
  try {
    picture = makePixels(png.width, png.height);
  } catch (...) {
    png_image_free(&png);
    throw;
  }
  if (!png_image_finish_read(&png, nullptr, picture.pixels.data(), 0, nullptr)) fail();
  return picture;
}

// The library reports an error with `longjmp`, which skips all destructors. So these small functions catch it, and they
// own nothing that has a destructor.
class JpegReader {
 public:
  // After an error the jump ends in `setjmp` below, and the constructor returns normally. So the
  // destructor still runs, but the sizes mean nothing until `requireNoError` has passed.
  explicit JpegReader(std::string_view file) {
    m_jpeg.err = jpeg_std_error(&m_errors);
    m_jpeg.client_data = this;
    m_errors.error_exit = [](j_common_ptr jpeg) {
      auto self = static_cast<JpegReader*>(jpeg->client_data);
      jpeg->err->format_message(jpeg, self->m_message);
      std::longjmp(self->m_border, 1);
    };
    m_errors.output_message = [](j_common_ptr) {};
    if (setjmp(m_border)) return;
    jpeg_create_decompress(&m_jpeg);
    jpeg_mem_src(&m_jpeg, reinterpret_cast<const unsigned char*>(file.data()), file.size());
    jpeg_read_header(&m_jpeg, TRUE);
    // Reading the header sets a default here, and the start uses what it finds, so this stands
    // between them.
    m_jpeg.out_color_space = JCS_EXT_RGBA;
    jpeg_start_decompress(&m_jpeg);
  }
  ~JpegReader() { jpeg_destroy_decompress(&m_jpeg); }

  std::size_t width() const { return m_jpeg.output_width; }
  std::size_t height() const { return m_jpeg.output_height; }

  void read(Rgba8* pixels) {
    // The constructor has returned, so its jump target is no longer valid and this function needs
    // its own.
    if (setjmp(m_border)) return;
    while (m_jpeg.output_scanline < m_jpeg.output_height) {
      auto row =
          reinterpret_cast<JSAMPROW>(pixels + std::size_t(m_jpeg.output_scanline) * m_jpeg.output_width);
      jpeg_read_scanlines(&m_jpeg, &row, 1);
    }
  }
  void requireNoError() const {
    if (*m_message) throw std::runtime_error(std::string("a broken JPEG: ") + m_message);
  }

 private:
  jpeg_decompress_struct m_jpeg{};
  jpeg_error_mgr m_errors{};
  std::jmp_buf m_border;
  char m_message[JMSG_LENGTH_MAX] = "";
};

Pixels decodeJpeg(std::string_view file) {
  JpegReader reader(file);
  reader.requireNoError();
  Pixels picture = makePixels(reader.width(), reader.height());
  reader.read(picture.pixels.data());
  // `read` also returns normally after an error, with only some of the rows filled.
  reader.requireNoError();
  return picture;
}

}  // namespace

Pixels PictureFiles::decode(std::string_view file) {
  if (file.starts_with("\x89PNG")) return decodePng(file);
  if (file.starts_with("\xff\xd8")) return decodeJpeg(file);
  throw std::runtime_error("neither a PNG nor a JPEG");
}

std::string PictureFiles::encodePng(int width, int height, std::span<const Rgba8> pixels) {
  png_image png{};
  png.version = PNG_IMAGE_VERSION;
  png.width = static_cast<png_uint_32>(width);
  png.height = static_cast<png_uint_32>(height);
  png.format = PNG_FORMAT_RGBA;
  // To ask for the exact size takes as long as to write the picture.
  png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
  // The size is an upper limit until the writing replaces it with the bytes really used.
  std::string file(size, '\0');
  if (!png_image_write_to_memory(&png, file.data(), &size, 0, pixels.data(), 0, nullptr))
    throw std::runtime_error(std::string("no PNG written: ") + png.message);
  file.resize(size);
  return file;
}

std::string PictureFiles::join(std::string_view left, std::string_view right) {
  constexpr int kGap = 8;
  Pixels a = decode(left), b = decode(right);
  // Pictures of 100 x 50 and 60 x 80 give 168 x 80. The second starts at column 108, and the space
  // below the first stays transparent.
  int width = a.width + kGap + b.width, height = std::max(a.height, b.height);
  std::vector<Rgba8> pixels(std::size_t(width) * height, Rgba8{0, 0, 0, 0});
  auto put = [&](const Pixels& part, int x) {
    for (int y = 0; y < part.height; ++y)
      std::copy_n(part.pixels.begin() + std::ptrdiff_t(y) * part.width, part.width,
                  pixels.begin() + std::ptrdiff_t(y) * width + x);
  };
  put(a, 0);
  put(b, a.width + kGap);
  return encodePng(width, height, pixels);
}
