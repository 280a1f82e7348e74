using System.Numerics;

namespace Tidemark.Game.Tests;

// The night before the first morning.
internal sealed partial class Player
{
    private static string? Level => Location.Instance?.LevelName;

    /// <summary>Plays from the beach at night until the hero wakes on his island.</summary>
    /// <param name="interrupt">Happens in each scene, and he begins there anew.</param>
    public void PlayPrologue(Action? interrupt = null)
    {
        Begin();
        Interrupt();
        WalkTo("IntroBridge/Pad");
        Rest(3);
        LeaveBy(new Vector3(0, 0, 14.8f));
        Interrupt();
        LeaveBy(new Vector3(0, 0, 19.6f));
        Interrupt();
        WalkTo("Button");
        Rest(3);
        LeaveBy(new Vector3(0, 0, 15.6f));
        Interrupt();
        LeaveBy(new Vector3(6.4f, 0, 9.8f));
        Interrupt();
        LeaveBy(new Vector3(-6.4f, 0, 9.8f));
        Interrupt();
        WalkTo("Buttons/West");
        WalkTo("Buttons/East");
        Rest(3);
        LeaveBy(new Vector3(0, 0, 14));
        WalkTo(new Vector3(0, 0, -6));
        Interrupt();
        LeaveBy(new Vector3(3.9f, 0, 11.4f));

        void Interrupt()
        {
            if (interrupt is null)
                return;
            interrupt();
            Begin();
        }
    }

    /// <summary>Walks out of a scene of the prologue, and into the next.</summary>
    public void LeaveBy(Vector3 gate)
    {
        var level = Level;
        WalkTo(gate, isOver: () => Level != level || PlayerBoat.Instance is { Active: true });
        if (!Wait(() => Level is { } next && next != level && Location.WasPlayerSpawned, 15))
            throw new StuckException($"Nothing leads out of {level}. {this}");
        if (Location.Instance!.IntroScene)
            Begin();
    }
}
