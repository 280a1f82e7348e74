/*
 * Checks that a world with nothing new going on allocates nothing while it ticks. The scene has
 * moving bodies, a trigger, lamps, a camera and a second camera that draws into a texture. It runs
 * for five seconds to get over its start and is measured over the next five.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class QuietTickTests
{
    [Fact]
    public void AQuietTickTakesNoMemory()
    {
        var content = new ContentLibrary(typeof(QuietTickTests).Assembly);
        content.AddText("Busy.scene.yaml", """
            /Walker: { Wanderer, SphereCollider, RigidBody, at: [0 0 0, 5 0 0, 10 0 0] }
            /Area: { BoxCollider: { size: 4 4 4, isTrigger: true } }
            /Lamp: { Lamp, at: [0 2 0, 3 2 0] }
            /Camera: { Camera }
            /Portrait: { Camera }
            """);
        using var world = new World(content) { ThrowsErrors = true };
        world.LoadScene("Busy").Find("Portrait")!.GetComponent<Camera>()!.Target = new RenderTexture(64, 64);
        world.Run(5);
        Assert.Equal(0, Memory.TakenBy(() => world.Run(5)));
        // Shows that the routines really ran, so that the zero does not come from an idle world.
        Assert.True(world.FindAll<Wanderer>().TrueForAll(walker => walker.Turns > 0));
    }

    public sealed class Wanderer : Component
    {
        private float _angle;

        public int Turns { get; private set; }

        /// <summary>
        /// The iterator is made once, on being enabled, and so falls into the unmeasured run.
        /// </summary>
        protected internal override void OnEnabled() => StartRoutine(Turn());

        protected internal override void OnUpdate()
        {
            // The direction turns by one radian a second at a speed of 1, so a walker goes round a
            // circle of radius 1 and stays near its start.
            _angle += World.Clock.DeltaTime;
            Transform.LocalPosition += new Vector3(MathF.Cos(_angle), 0, MathF.Sin(_angle)) * World.Clock.DeltaTime;
        }

        private IEnumerator<Wait> Turn()
        {
            while (true)
            {
                yield return Wait.Seconds(0.5f);
                Turns++;
            }
        }
    }
}
