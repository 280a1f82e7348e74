using System.Globalization;

namespace Tidemark.Desktop.Sound;

/// <summary>Writes each sound and tune into a file, with pictures and figures to compare them.</summary>
internal static class SoundExport
{
    public static void Write(ContentLibrary content, string folder)
    {
        Directory.CreateDirectory(folder);
        var clips = content.Names<AudioClip>().Order(StringComparer.Ordinal).Select(name => content.Find<AudioClip>(name)!).ToArray();
        var samples = clips.AsParallel().AsOrdered().Select(clip => new SoundSample(clip)).ToArray();
        Console.WriteLine("seconds  loudness  peak  deep  sharp");
        foreach (var clip in samples.OrderBy(clip => clip.IsMusic))
        {
            WavFile.Write(Path.Combine(folder, clip.Clip.Name + ".wav"), clip.Samples);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{clip.Seconds,7:0.00}  {clip.Loudness,8:0.0}  {clip.Peak,4:0.00}  {clip.DeepShare,4:0%}  {clip.SharpShare,5:0%}  {clip.Clip.Name}"));
        }
        using var sheet = new SoundSheet();
        sheet.Write(Path.Combine(folder, "Sounds.png"), [.. samples.Where(clip => !clip.IsMusic)]);
        sheet.Write(Path.Combine(folder, "Music.png"), [.. samples.Where(clip => clip.IsMusic)]);
    }
}
