/*
 * Encodes a sine of 440 waves a second, the same in all channels. Tone first writes the three
 * header packets, then feeds the encoder blocks of Step samples until a packet reaches the wanted
 * length. Write moves finished pages into the file.
 */
using OggVorbisEncoder;

namespace Larn.Platform.Tests.Sound;

/// <summary>Makes steady tones as Ogg Vorbis files.</summary>
internal static class TestOgg
{
    private const int Step = 1024;

    public static byte[] Tone(double seconds, int rate = 44100, int channels = 2, bool loop = false)
    {
        var info = VorbisInfo.InitVariableBitRate(channels, rate, 0.4f);
        var stream = new OggStream(1);
        var comments = new Comments();
        // This tag in the file makes the tone loop without the source being told.
        if (loop) comments.AddTag("LOOP", "1");
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));

        using var file = new MemoryStream();
        // Headers must fill pages of their own, so the sound begins on a new one.
        Write(true);
        var length = (int)(seconds * rate);
        var state = ProcessingState.Create(info);
        for (var from = 0; ; from += Step)
        {
            var wave = Enumerable.Range(from, Step).Select(i => 0.5f * MathF.Sin(i * 440 * MathF.Tau / rate)).ToArray();
            state.WriteData(Enumerable.Repeat(wave, channels).ToArray(), Step, 0);
            while (state.PacketOut(out var packet))
            {
                var last = packet.GranulePosition >= length;
                // The last packet usually reaches too far. Marked as the end and given the exact
                // length, such as 22050 for 0.5 s, it tells decoders where to cut.
                stream.PacketIn(last ? new OggPacket(packet.PacketData, true, length, packet.PacketNumber) : packet);
                Write(last);
                if (last) return file.ToArray();
            }
        }

        void Write(bool force)
        {
            while (stream.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
