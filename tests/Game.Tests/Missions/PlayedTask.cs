using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Words for tests of what the player does next for his task.</summary>
internal static class PlayedTask
{
    private const float Sight = 15;                         // metres, at least what the picture shows around a site

    extension(PlayedLevel level)
    {
        /// <summary>The place to which the arrow leads.</summary>
        public Vector3 Goal => level.World.Find<HintArrow>()!.Goal;

        public MissionCondition Task => MissionsManager.Instance!.CurrentMission!.Condition!;

        /// <summary>The site whose price the task is about.</summary>
        public LimitedResourceReceiverBase Site => level.Task.WantedSite!;

        /// <summary>The first number that the card counts.</summary>
        public string Counted => level.World.Find<TaskCard>()!.SceneObject.Find("Task/Bar/Lacking/Kind 1/Number")!.GetComponent<Text>()!.Value;

        /// <summary>Skips to a mission and begins it.</summary>
        /// <returns>The lower part of the task card, with its counters.</returns>
        public SceneObject BeginTask(string mission)
        {
            level.SkipTo(mission);
            new Player(level).Begin();
            level.Run(0.5f);
            return level.World.Find<TaskCard>()!.SceneObject.Find("Task/Bar")!;
        }

        public void Give(ResourceType type, int amount)
        {
            level.Save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test");
            level.Run(0.1f);
        }

        public void Warp(Vector3 place) => level.Hero.GetComponent<NavAgent>()!.Warp(place);

        /// <summary>Whether the arrow leads to a place where goods of this kind grow.</summary>
        public bool LeadsTo(ResourceType type) => level.World.Find<HintArrow>() is { Goal: var goal }
            && level.World.FindAll<ResourceEmitter>().Exists(source => source.ResourceType == type && Vector3.Distance(source.Transform.Position, goal) < 0.5f);

        /// <summary>Hides the places around a site where goods of this kind grow: no tip tells of what the player sees.</summary>
        public void ClearSight(LimitedResourceReceiverBase site, ResourceType type)
        {
            foreach (var source in level.World.FindAll<ResourceEmitter>().Where(source => source.ResourceType == type && Vector3.Distance(source.Transform.Position, site.Transform.Position) < Sight))
                source.SceneObject.SetActive(false);
        }
    }
}
