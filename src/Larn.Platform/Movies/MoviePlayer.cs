using Larn.Platform.Sound;
using SkiaSharp;

namespace Larn.Platform.Movies;

/// <summary>
/// Shows a movie: set the file, prepare, play, and draw <see cref="CurrentFrame"/>. The pictures follow the sound track, or
/// the clock where there is none. It belongs to the main thread, which calls <see cref="Update"/> once a frame.
/// </summary>
/// <param name="sounds">Gives the time and plays the sound track, on the bus "movie".</param>
/// <param name="busy">Taken while a worker reads or decodes, for runs whose time can wait.</param>
public sealed class MoviePlayer(SoundSystem sounds, Func<IDisposable>? busy = null) : IDisposable
{
    private readonly SoundSource source = sounds.AddSource("movie");
    private Func<byte[]> read = () => throw new InvalidOperationException("No movie was set.");
    private Task<Opened>? opening;
    private MovieFile? movie;
    private PictureReel? reel;
    private Recording? track;
    private Playback sound;
    private bool playsWhenReady, paused;
    private int startFrame;
    private double time, latest;
    private long repeats;

    public MovieStatus Status { get; private set; }

    /// <summary>The last picture stays after the end, until the next movie is ready. Valid until the next update.</summary>
    public SKImage? CurrentFrame { get; private set; }

    public bool Loop { get; set; }

    /// <summary>The size in which the pictures are shown. The worker brings them to it, so that drawing them is a mere copy.</summary>
    public SKSizeI? Size { get; set; }

    /// <summary>The time that the pictures keep to, such as that of a song; their own without it.</summary>
    public Func<double>? Clock { get; set; }

    public float Volume
    {
        get => source.Volume;
        set => source.Volume = value;
    }

    /// <summary>The time within the movie.</summary>
    public long Microseconds => (long)(time * 1e6);

    public void SetFile(string path) => read = () => File.ReadAllBytes(path);

    public void SetFile(byte[] file) => read = () => file;

    /// <summary>The next preparation starts from this frame; used once.</summary>
    public void Seek(int frame) => startFrame = frame;

    /// <summary>Opens the file that was set, whatever went on before.</summary>
    public void Prepare()
    {
        Stop();
        Status = MovieStatus.Preparing;
        var (file, frame) = (read, startFrame);
        startFrame = 0;
        opening = Task.Run(() => Open(file, frame));
    }

    /// <summary>Starts as soon as the movie is ready; one that is not prepared is prepared first.</summary>
    public void Play()
    {
        if (Status == MovieStatus.Playing) return;
        if (Status is not (MovieStatus.Preparing or MovieStatus.Ready)) Prepare();
        playsWhenReady = true;
        if (Status == MovieStatus.Ready) Start();
    }

    public void Pause()
    {
        paused = true;
        sound.Pause();
    }

    public void Resume()
    {
        paused = false;
        sound.Resume();
    }

    public void Stop() => End(MovieStatus.Stop);

    public void Update()
    {
        var elapsed = sounds.Now - latest;
        latest += elapsed;
        if (opening is { IsCompleted: true }) Finish(opening);
        if (Status == MovieStatus.Playing && !paused) Advance(elapsed);
        if (reel != null) ShowFrame(movie!, reel);
    }

    public void Dispose()
    {
        Stop();
        source.Dispose();
        CurrentFrame?.Dispose();
        CurrentFrame = null;
    }

    private Opened Open(Func<byte[]> file, int frame)
    {
        using var work = busy?.Invoke();
        var opened = new MovieFile(file(), Size);
        frame = Math.Clamp(frame, 0, opened.FrameCount - 1);
        return new(opened, frame, opened.Decode(opened.PictureOf(frame)), opened.Sound == null ? null : new(opened.Sound));
    }

    private void Finish(Task<Opened> task)
    {
        opening = null;
        if (!task.IsCompletedSuccessfully)
        {
            Fail(task.Exception?.InnerException?.Message);
            return;
        }
        (movie, var frame, var picture, track) = task.Result;
        reel = new(movie, frame, busy);
        time = movie.TimeOf(frame);
        repeats = 0;
        Show(picture);
        Status = MovieStatus.Ready;
        if (playsWhenReady) Start();
    }

    private void Start()
    {
        Status = MovieStatus.Playing;
        PlaySound();
    }

    private void PlaySound()
    {
        if (track == null) return;
        source.StartSeconds = time;
        sound = source.Play(track, paused);
    }

    private void Advance(double elapsed)
    {
        time = Clock?.Invoke() ?? (sound.IsPlaying ? sound.Position : time + elapsed);
        if (time < movie!.Seconds) return;
        if (Loop)
        {
            time %= movie.Seconds;
            repeats++;
            PlaySound();
        }
        else
        {
            time = movie.Seconds;
            Status = MovieStatus.PlayEnd;
        }
    }

    private void ShowFrame(MovieFile from, PictureReel pictures)
    {
        if (pictures.Take(repeats * from.FrameCount + from.FrameAt(time)) is { } next) Show(next);
        if (pictures.IsDamaged) Fail("a picture is damaged");
    }

    private void Show(SKImage next)
    {
        CurrentFrame?.Dispose();
        CurrentFrame = next;
    }

    private void Fail(string? reason)
    {
        Log.Warn($"A movie cannot be shown: {reason}");
        End(MovieStatus.Error);
    }

    private void End(MovieStatus status)
    {
        Status = status;
        opening = null;
        reel?.Dispose();
        reel = null;
        source.Stop();
        sound = default;
        (playsWhenReady, paused) = (false, false);
    }

    private sealed record Opened(MovieFile Movie, int Frame, SKImage Picture, Recording? Track);
}
