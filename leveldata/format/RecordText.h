// Level data as people write it: XML with plain values as attributes, and nothing that is at its default.
//
//   <SegmentSequence>
//     <chunks>
//       <TrackChunk trackType="Snow"> ... </TrackChunk>
//
// The root is called after its record class. Whatever the binary format holds can be written like this and
// read back.
#pragma once

#include "leveldata/format/IDataSerializable.h"

namespace RecordText {

std::string write(const IDataSerializable& record, const IDataSerializableFactory& factory);
// Throws what is wrong, beginning with "name:line". `name` is the file that the text is from.
IDataSerializable read(const std::string& text, const std::string& name,
                       const IDataSerializableFactory& factory);

}  // namespace RecordText
