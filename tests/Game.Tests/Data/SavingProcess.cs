using System.Diagnostics;

namespace Tidemark.Game.Tests;

/// <summary>
/// A real process that saves and is ended in the middle of it. The test starts this very program with the data folder and the
/// number of the step at which it shall end.
/// </summary>
internal static class SavingProcess
{
    public const int FirstAmount = 1;
    public const int LastAmount = 3;

    public static int Main(string[] args)
    {
        using var world = new World(platform: new Platform { DataFolder = args[0] });
        GameSaveData.Install();
        for (var amount = FirstAmount; amount < LastAmount; amount++)
            Save(amount);

        var stepsLeft = int.Parse(args[1]);
        world.Files.Stepping += (_, _) =>
        {
            if (stepsLeft-- > 0)
                return;
            Process.GetCurrentProcess().Kill();
            Thread.Sleep(Timeout.Infinite);
        };
        Save(LastAmount);
        return 0;
    }

    /// <returns>Whether the process came to its end.</returns>
    public static bool Run(string folder, int endingStep)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", ["exec", typeof(SavingProcess).Assembly.Location, folder, endingStep.ToString()]))!;
        process.WaitForExit();
        return process.ExitCode == 0;
    }

    // Both amounts must be found together later, or a part of the save is missing.
    private static void Save(int amount)
    {
        GameSaveData.Current.SetMoney(amount, "test");
        GameSaveData.Current.ClearStorage("Sawmill");
        GameSaveData.Current.AddResource("Sawmill", ResourceType.Wood, amount, "test");
        if (!GameSaveData.SaveSafely())
            throw new InvalidOperationException("The save was refused.");
    }
}
