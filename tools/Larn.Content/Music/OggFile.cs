using OggVorbisEncoder;

namespace Larn.Content.Music;

/// <summary>Writes Ogg Vorbis.</summary>
public static class OggFile
{
    private const float Quality = 0.5f;                          // from 0.6 on this encoder now and then writes a broken block

    public static byte[] Encode(Sound sound, string title, bool loop = false)
    {
        using var file = new MemoryStream();
        var info = VorbisInfo.InitVariableBitRate(2, Sound.Rate, Quality);
        var stream = new OggStream(1);
        var comments = new Comments();
        comments.AddTag("TITLE", title);
        if (loop) comments.AddTag("LOOP", "1");
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(true);

        // The encoder loses its first 1,024 samples and guesses what follows the last; so it gets the sound
        // with a little more on both sides (of a loop its own other end), and the stream is ended by hand.
        var state = ProcessingState.Create(info);
        const int step = 1024;
        var (left, right) = (new float[step], new float[step]);
        for (var from = -step; !stream.Finished; from += step)
        {
            for (var i = 0; i < step; i++) (left[i], right[i]) = (Around(sound.Left, from + i), Around(sound.Right, from + i));
            state.WriteData([left, right], step, 0);
            while (!stream.Finished && state.PacketOut(out var packet))
            {
                var last = packet.GranulePosition >= sound.Length;
                stream.PacketIn(last ? new OggPacket(packet.PacketData, true, sound.Length, packet.PacketNumber) : packet);
                WritePages(last);
                if (last) break;
            }
        }
        return file.ToArray();

        float Around(float[] side, int i) => i >= 0 && i < side.Length ? side[i] : loop ? side[(i + side.Length) % side.Length] : 0;

        void WritePages(bool force)
        {
            while (stream.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
